import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { TintedIcon } from '@/components/basic/TintedIcon';
import { Touch } from '@/components/basic/Touch';
import { useLeaveGuard } from '@/components/editor/useLeaveGuard';
import { Page } from '@/components/page/Page';
import { QuickActionsCustomizeScreenStore } from './QuickActionsCustomizeScreenStore';
import { MAX_QUICK_ACTIONS, type QuickAction } from './quickActions';

const QuickActionsCustomize = observer(() => {
  const store = useLocalStore<QuickActionsCustomizeScreenStore>();
  const styles = useStyles(createStyles);
  const navigation = useNavigation();
  const { submit, isRead, isChanged } = store;
  useEffect(() => void store.read(), [store]);
  useLeaveGuard({ isTouched: isChanged, submit });
  return (
    <Page
      title="自定义快捷操作"
      rightItem="重置"
      rightItemHidden={!isRead}
      onRightItemClick={() => store.reset()}
      footer={
        <ActionBar>
          <Button kind="secondary" label="取消" onPress={navigation.goBack} />
          <Button
            label={submit.isBusy ? '保存中…' : '保存'}
            disabled={!isChanged || submit.isBusy}
            onPress={() => store.save(navigation)}
          />
        </ActionBar>
      }
    >
      {isRead ? (
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          <Chosen />
          <Others />
        </ScrollView>
      ) : (
        <ActivityIndicator size="large" style={styles.note} />
      )}
    </Page>
  );
});

/** Where the user picks and orders the quick actions of the home tab. */
export const QuickActionsCustomizeScreen = withLocalStore(
  QuickActionsCustomize,
  QuickActionsCustomizeScreenStore,
);

const Chosen = observer(() => {
  const store = useLocalStore<QuickActionsCustomizeScreenStore>();
  const styles = useStyles(createStyles);
  const { chosen } = store;
  return (
    <Card title="已选" titleExtra={`${chosen.length} / ${MAX_QUICK_ACTIONS}`}>
      {chosen.map((action, at) => (
        <Row key={action.key} action={action}>
          <Arrow
            sign="↑"
            label={`上移${action.label}`}
            disabled={at === 0}
            onPress={() => store.moveDown(at - 1)}
          />
          <Arrow
            sign="↓"
            label={`下移${action.label}`}
            disabled={at === chosen.length - 1}
            onPress={() => store.moveDown(at)}
          />
          <Touch
            aria-label={`移除${action.label}`}
            onPress={() => store.remove(action)}
            style={styles.touchArea}
          >
            <Text style={[styles.pill, styles.remove]}>移除</Text>
          </Touch>
        </Row>
      ))}
      {!chosen.length && <Text style={styles.note}>点击下方"添加"加入快捷操作</Text>}
    </Card>
  );
});

const Others = observer(() => {
  const store = useLocalStore<QuickActionsCustomizeScreenStore>();
  const styles = useStyles(createStyles);
  const { others, isFull } = store;
  return (
    <Card title="未选">
      {others.map(action => (
        <Touch
          key={action.key}
          aria-label={`添加${action.label}`}
          disabled={isFull}
          onPress={() => store.add(action)}
          style={isFull && styles.dimmed}
        >
          <Row action={action}>
            <Text style={[styles.pill, styles.add]}>+ 添加</Text>
          </Row>
        </Touch>
      ))}
      {!others.length && <Text style={styles.note}>已全部选中</Text>}
    </Card>
  );
});

function Row({ action, children }: { action: QuickAction; children: ReactNode }) {
  const styles = useStyles(createStyles);
  return (
    <View style={styles.row}>
      <TintedIcon name={action.icon} tint={action.tint} size={40} />
      <Text style={styles.label}>{action.label}</Text>
      {children}
    </View>
  );
}

type ArrowProps = { sign: string; label: string; disabled: boolean; onPress: () => void };

function Arrow({ sign, label, ...press }: ArrowProps) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  return (
    <Touch aria-label={label} {...press} style={styles.touchArea}>
      <Text style={[styles.arrow, press.disabled && { color: colors.textDisabled }]}>{sign}</Text>
    </Touch>
  );
}

const createStyles = ({ colors, fonts, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    content: { paddingBottom: spacing.xl },
    row: {
      minHeight: 56,
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: spacing.base,
      paddingVertical: spacing.xs,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.divider,
    },
    label: { ...text.base, flex: 1, marginHorizontal: spacing.md, color: colors.textPrimary },
    touchArea: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    arrow: { fontSize: fonts.lg, color: colors.primary },
    pill: {
      ...text.sm,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.xs,
      borderWidth: 1,
      borderRadius: radius.full,
    },
    remove: { color: colors.textDanger, borderColor: colors.danger },
    add: { color: colors.textLink, borderColor: colors.primary },
    dimmed: { opacity: 0.4 },
    note: { ...text.md, padding: spacing.xl, textAlign: 'center', color: colors.textTertiary },
  });
