import { StyleSheet, Text, View } from 'react-native';
import type { ProcessItem } from '@/api/ProductionOrder';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { Loaded } from '@/components/load/Loaded';
import type { LoadedRecord } from '@/components/load/LoadedRecord';
import { numberText } from '@/components/values/number';
import { LineRow } from './LineRow';
import { Note } from './Note';

type Props = { route: LoadedRecord<ProcessItem[]>; styleId: number };

/** The steps in which the style is made, with their prices. */
export function ProcessRouteTab({ route, styleId }: Props) {
  const { t } = useI18n();
  return (
    <Loaded of={route} id={styleId}>
      {steps =>
        steps.length ? (
          <Card
            title={t('styleDetail.tabs.process')}
            titleExtra={t('styleDetail.bom.itemCount', { n: steps.length })}
          >
            {steps.map((step, at) => (
              <ProcessRouteRow
                key={step.id}
                step={step}
                number={step.sequence ?? at + 1}
                isLast={at === steps.length - 1}
              />
            ))}
          </Card>
        ) : (
          <Note text={t('common.noData')} />
        )
      }
    </Loaded>
  );
}

function ProcessRouteRow({ step, number, isLast }: { step: ProcessItem; number: number; isLast: boolean }) {
  const styles = useStyles(createStyles);
  const { parentProcessName, processName, standardTime, remark, unitPrice } = step;
  return (
    <LineRow
      mark={
        <View style={styles.circle}>
          <Text style={styles.number}>{number}</Text>
        </View>
      }
      title={parentProcessName ? `${parentProcessName} / ${processName ?? ''}` : (processName ?? '')}
      note={[standardTime === '0' && '不可报工', remark].filter(Boolean).join(' · ')}
      end={numberText(unitPrice) && `¥${unitPrice}`}
      isLast={isLast}
    />
  );
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    circle: {
      minWidth: 28,
      minHeight: 28,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: spacing.xs,
      borderRadius: radius.full,
      backgroundColor: colors.primaryLight,
    },
    number: { ...text.sm, fontWeight: fontWeight.semibold, color: colors.textLink },
  });
