import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { StatusTag } from '@/components/basic/StatusTag';
import type { ImageUrlItem } from '@/components/image/captions';
import { PictureBanner } from './PictureBanner';

type Fact = [label: string, value: string | undefined];
/** False stands for one that does not concern the material. */
export type Facts = (Fact | false | undefined)[];

type Props = {
  material: { code?: string; name?: string; remark?: string };
  pictures: ImageUrlItem[];
  isEnabled: boolean;
  /** What counts most. */
  figures: Fact[];
  facts: Facts;
};

/** What a fabric or an accessory is, with its pictures. */
export function MaterialSummary({ material, pictures, isEnabled, figures, facts }: Props) {
  const styles = useStyles(createStyles);
  const { code, name, remark } = material;
  return (
    <>
      <PictureBanner pictures={pictures} />
      <Card style={styles.card}>
        <View style={styles.head}>
          <View style={styles.names}>
            <Text style={styles.code}>{code || '—'}</Text>
            <Text role="heading" numberOfLines={2} style={styles.name}>
              {name || '—'}
            </Text>
          </View>
          <StatusTag tone={isEnabled ? 'success' : 'neutral'} label={isEnabled ? '使用中' : '已停用'} />
        </View>
        <View style={styles.figures}>
          {figures.map(([label, value]) => (
            <View key={label} style={styles.figure}>
              <Text style={styles.label}>{label}</Text>
              <Text style={styles.number}>{value || '—'}</Text>
            </View>
          ))}
        </View>
        <View style={styles.facts}>
          {facts
            .filter(fact => !!fact)
            .map(([label, value]) => (
              <View key={label} style={styles.fact}>
                <Text style={styles.label}>{label}</Text>
                <Text numberOfLines={2} style={styles.value}>
                  {value || '—'}
                </Text>
              </View>
            ))}
        </View>
        {!!remark && (
          <View>
            <Text style={styles.label}>备注</Text>
            <Text style={styles.value}>{remark}</Text>
          </View>
        )}
      </Card>
    </>
  );
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    card: { gap: spacing.md, padding: spacing.base },
    head: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.sm },
    names: { flex: 1, minWidth: 0, gap: spacing.xxs },
    code: { ...text.md, color: colors.primary },
    name: { ...text.lg, fontWeight: fontWeight.bold, color: colors.textPrimary },
    figures: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      gap: spacing.sm,
      padding: spacing.md,
      borderRadius: radius.md,
      backgroundColor: colors.bgPage,
    },
    figure: { flexGrow: 1, flexBasis: 80, alignItems: 'center', gap: spacing.xxs },
    number: { ...text.lg, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    facts: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing.md },
    fact: { width: '50%', gap: spacing.xxs, paddingRight: spacing.sm },
    label: { ...text.sm, color: colors.textSecondary },
    value: { ...text.md, color: colors.textPrimary },
  });
