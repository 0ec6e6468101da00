import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Touch } from '@/components/basic/Touch';
import type { QtyGridProps } from './QtyGridProps';

type Props = { grid: QtyGridProps; rowId: number; children: ReactNode };

/** The name of a row with a button that fills it. The whole cell takes the tap, so the row gets no higher. */
export const FillingName = observer(({ grid, rowId, children }: Props) => {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  return (
    <Touch disabled={grid.disabled} onPress={() => grid.onFillRow?.(rowId)} style={styles.area}>
      <View style={styles.name}>{children}</View>
      <Text style={[styles.label, grid.disabled && styles.disabled]}>{t('skuQtyGrid.fillRow')}</Text>
    </Touch>
  );
});

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    area: { flex: 1, alignSelf: 'stretch', minHeight: 44, justifyContent: 'center' },
    name: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
    label: { ...text.sm, fontWeight: fontWeight.medium, color: colors.textLink },
    disabled: { opacity: 0.4 },
  });
