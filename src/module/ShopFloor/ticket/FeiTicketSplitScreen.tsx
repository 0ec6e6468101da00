import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import type { FeiTicketDetail } from '@/api/FeiTicketApi';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { SegmentedTabs } from '@/components/basic/SegmentedTabs';
import { StatusTag } from '@/components/basic/StatusTag';
import { useLeaveGuard } from '@/components/editor/useLeaveGuard';
import { TextField } from '@/components/form/TextField';
import { RecordPage } from '@/components/record/RecordPage';
import { ordinary } from '@/components/values/number';
import { PieceList } from '../pieces/PieceList';
import { FeiTicketSplitScreenStore, wrongQty } from './FeiTicketSplitScreenStore';

const MODES = [
  { key: 'QTY', label: '按数量拆' },
  { key: 'ITEM', label: '按件码拆' },
] as const;

const FeiTicketSplit = observer(() => {
  const store = useLocalStore<FeiTicketSplitScreenStore>();
  const { id } = useParams<'FeiTicketSplit'>();
  const navigation = useNavigation();
  const { editor, mode, pieces, itemIds } = store;
  useLeaveGuard(editor);
  return (
    <RecordPage
      title="拆包"
      record={editor.record}
      id={id}
      footer={() => (
        <ActionBar>
          <Button label="确认拆包" disabled={!store.canSplit} onPress={() => store.split(navigation)} />
        </ActionBar>
      )}
    >
      {ticket => (
        <>
          <Bundle ticket={ticket} />
          <Card>
            <SegmentedTabs tabs={MODES} selected={mode} onSelect={key => store.setMode(key)} />
          </Card>
          {mode === 'QTY' ? (
            <Quantity />
          ) : (
            <PieceList
              title={`勾选要拆出的件码（已选 ${itemIds.length}/${pieces.length}）`}
              pieces={pieces}
              ticked={itemIds}
              onTick={piece => store.tick(piece)}
            />
          )}
        </>
      )}
    </RecordPage>
  );
});

export const FeiTicketSplitScreen = withLocalStore(FeiTicketSplit, FeiTicketSplitScreenStore);

function Bundle({ ticket }: { ticket: FeiTicketDetail }) {
  const styles = useStyles(createStyles);
  const { styleCode, styleName, styleColorName, sizeName } = ticket;
  return (
    <Card style={[styles.card, styles.line]}>
      <View style={styles.names}>
        <Text numberOfLines={1} role="heading" style={styles.code}>
          {ticket.ticketCode}
        </Text>
        <Text style={styles.fact}>
          {[styleCode, styleName, styleColorName, sizeName].map(name => name || '-').join(' · ')}
        </Text>
      </View>
      <StatusTag tone="primary" label={`${ticket.quantity ?? 0} 件`} />
    </Card>
  );
}

const Quantity = observer(() => {
  const { editor, quantity, splitQty, remainder, canSplit } = useLocalStore<FeiTicketSplitScreenStore>();
  const styles = useStyles(createStyles);
  return (
    <Card title="拆出数量">
      <View style={styles.card}>
        <TextField
          aria-label="拆出数量"
          placeholder="输入拆出数量"
          keyboardType="number-pad"
          maxLength={6}
          selectTextOnFocus
          value={editor.draft.qty}
          onChangeText={text => editor.set({ qty: ordinary(text).replace(/\D/g, '') })}
          style={styles.input}
        />
        <View style={[styles.line, styles.spread]}>
          <Text style={styles.fact}>{`原包件数：${quantity}`}</Text>
          <Text style={[styles.fact, remainder < 0 && styles.wrong]}>{`剩余：${remainder}`}</Text>
        </View>
        {splitQty > 0 && !canSplit && (
          <Text role="alert" style={[styles.box, styles.warning]}>
            {`⚠ ${wrongQty(quantity)}`}
          </Text>
        )}
        {canSplit && (
          <View style={[styles.box, styles.preview]}>
            <Text style={styles.previewTitle}>拆包预览</Text>
            <View style={[styles.line, styles.spread]}>
              <Text style={styles.fact}>原包剩余</Text>
              <Text style={styles.part}>{`${remainder} 件`}</Text>
            </View>
            <View style={[styles.line, styles.spread]}>
              <Text style={styles.fact}>新包拆出</Text>
              <Text style={styles.part}>
                <Text style={styles.previewTitle}>{splitQty}</Text> 件（自动生成包号）
              </Text>
            </View>
          </View>
        )}
      </View>
    </Card>
  );
});

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    card: { gap: spacing.md, padding: spacing.base },
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    spread: { justifyContent: 'space-between' },
    names: { flex: 1, gap: spacing.xxs },
    code: { ...text.base, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    fact: { ...text.sm, color: colors.textSecondary },
    wrong: { color: colors.textDanger },
    input: {
      ...text.xl,
      flex: 0,
      minHeight: 56,
      paddingHorizontal: spacing.md,
      borderRadius: radius.md,
      backgroundColor: colors.bgPage,
    },
    box: { gap: spacing.xs, padding: spacing.md, borderRadius: radius.md },
    warning: { ...text.sm, color: colors.textDanger, backgroundColor: `${colors.danger}14` },
    preview: {
      borderWidth: 1,
      borderColor: `${colors.success}55`,
      backgroundColor: `${colors.success}14`,
    },
    previewTitle: { ...text.md, fontWeight: fontWeight.semibold, color: colors.textSuccess },
    part: { ...text.md, color: colors.textPrimary },
  });
