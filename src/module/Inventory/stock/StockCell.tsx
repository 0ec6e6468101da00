import { Pressable, StyleSheet, Text } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Touch } from '@/components/basic/Touch';
import { Thumbnail } from '@/components/image/Thumbnail';
import { materialPictures } from '@/components/material/materialKind';
import type { StockCard } from './stockCards';

type Props = {
  card: StockCard;
  /** Cards of other warehouses stand beside it. */
  namesWarehouse: boolean;
  onPress: () => void;
};

/** A material or style in the grid of the stock. A press opens it, one on its picture the picture. */
export function StockCell({ card, namesWarehouse, onPress }: Props) {
  const styles = useStyles(createStyles);
  const { materialName, materialCode, warehouseName, totalQuantity, unitName, zvDocCaptions } = card;
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={onPress} style={styles.cell}>
      <Thumbnail size={56} pictures={materialPictures(zvDocCaptions)} />
      <Touch onPress={onPress} style={styles.names}>
        <Text numberOfLines={2} style={styles.name}>
          {materialName}
        </Text>
        <Text numberOfLines={1} style={styles.code}>
          {materialCode}
        </Text>
        {namesWarehouse && !!warehouseName && (
          <Text numberOfLines={2} style={styles.code}>
            {warehouseName}
          </Text>
        )}
      </Touch>
      <Text style={styles.quantity}>
        {totalQuantity}
        <Text style={styles.code}>{` ${unitName}`}</Text>
      </Text>
    </Pressable>
  );
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    cell: {
      flex: 1,
      alignItems: 'center',
      gap: spacing.xs,
      padding: spacing.sm,
      borderRadius: radius.lg,
      backgroundColor: colors.bgCard,
    },
    // Takes the room that a shorter name leaves, so that the quantities of a row stand side by side.
    names: { flexGrow: 1, alignSelf: 'stretch', gap: spacing.xxs, minHeight: 44 },
    name: { ...text.sm, textAlign: 'center', color: colors.textPrimary },
    code: { ...text.xs, textAlign: 'center', color: colors.textSecondary },
    // Uses the whole width: a number in two lines would be read as another.
    quantity: {
      ...text.md,
      alignSelf: 'stretch',
      marginHorizontal: -spacing.sm,
      fontWeight: fontWeight.bold,
      textAlign: 'center',
      color: colors.primary,
      fontVariant: ['tabular-nums'],
    },
  });
