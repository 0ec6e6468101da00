import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { OutsourceOrder } from '@/api/OutsourceOrder';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { ShadedEdges } from '@/components/basic/ShadedEdges';
import { Touch } from '@/components/basic/Touch';
import { formatDateOnly } from '@/components/date/format';
import { OutsourceStatusTag } from '../OutsourceStatusTag';
import { outsourceFigures } from '../outsourceFigures';
import type { OutsourceReceiveStore } from './OutsourceReceiveStore';

/** The factories that have goods of the process, and the orders of one of them. */
export const OrderChoice = observer(({ store }: { store: OutsourceReceiveStore }) => {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  return (
    <>
      <Choices title={t('terms.factory')}>
        {store.factories.map(factory => (
          <Choice
            key={factory.key}
            isChosen={factory === store.factory}
            onPress={() => factory !== store.factory && store.choose(factory.orders[0])}
          >
            <Text numberOfLines={1} style={styles.name}>
              {`${factory.factoryName} ${t('outsourceOrder.receive.billCount', { n: factory.orders.length })}`}
            </Text>
            <QtyTriplet of={factory} />
          </Choice>
        ))}
      </Choices>
      <Choices title={t('outsourceOrder.receive.orderSection')}>
        {store.factory?.orders.map(order => (
          <Choice key={order.id} isChosen={order.id === store.orderId} onPress={() => store.choose(order)}>
            <View style={styles.line}>
              <Text numberOfLines={1} style={styles.name}>
                {order.orderCode || '-'}
              </Text>
              <OutsourceStatusTag status={order.status} />
            </View>
            <View style={styles.line}>
              <QtyTriplet of={order} />
              <Text style={styles.date}>{formatDateOnly(order.sentDate || order.orderDate)}</Text>
            </View>
          </Choice>
        ))}
      </Choices>
    </>
  );
});

function Choices({ title, children }: { title: string; children: ReactNode }) {
  const styles = useStyles(createStyles);
  return (
    <View>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <ShadedEdges>
        {news => (
          <ScrollView
            {...news}
            horizontal
            scrollEventThrottle={100}
            showsHorizontalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.choices}
          >
            {children}
          </ScrollView>
        )}
      </ShadedEdges>
    </View>
  );
}

type ChoiceProps = { isChosen: boolean; onPress: () => void; children: ReactNode };

function Choice({ isChosen, onPress, children }: ChoiceProps) {
  const styles = useStyles(createStyles);
  return (
    <Touch aria-pressed={isChosen} onPress={onPress} style={[styles.choice, isChosen && styles.chosen]}>
      {children}
    </Touch>
  );
}

/** Pieces sent, received and still out. */
function QtyTriplet({ of }: { of: Pick<OutsourceOrder, 'totalSentQty' | 'totalReceivedQty'> }) {
  const styles = useStyles(createStyles);
  const { sent, received, pending } = outsourceFigures(of);
  return (
    <Text style={styles.figures}>
      <Text style={styles.sent}>{sent}</Text>/<Text style={styles.received}>{received}</Text>/
      <Text style={styles.pending}>{pending}</Text>
    </Text>
  );
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    title: { ...text.sm, marginTop: spacing.base, marginHorizontal: spacing.lg, color: colors.textSecondary },
    choices: { gap: spacing.sm, paddingHorizontal: spacing.base, paddingTop: spacing.sm },
    choice: {
      minWidth: 160,
      maxWidth: 220,
      gap: spacing.xs,
      padding: spacing.md,
      borderWidth: 1,
      borderColor: colors.bgCard,
      borderRadius: radius.md,
      backgroundColor: colors.bgCard,
    },
    chosen: { borderColor: colors.primary, backgroundColor: colors.bgSelected },
    line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
    name: { ...text.md, flexShrink: 1, fontWeight: fontWeight.medium, color: colors.textPrimary },
    figures: { ...text.md, color: colors.textTertiary, fontVariant: ['tabular-nums'] },
    sent: { color: colors.textLink },
    received: { color: colors.textSuccess },
    pending: { color: colors.textWarning },
    date: { ...text.sm, color: colors.textSecondary },
  });
