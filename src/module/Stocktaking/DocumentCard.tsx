/*
 * Draws the card of a stocktaking document in a list, along with the small parts that can fill it.
 * `DocumentCard` puts the status tag, the fact and a divider above its children, while `FactLine`
 * and `Fact` lay out short values. The three share one set of styles.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { StocktakingDocument } from '@/api/StocktakingApi';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { StatusTag } from '@/components/basic/StatusTag';
import { RecordCard } from '@/components/record/RecordCard';
import { type DocumentKind, listedStatusLook } from './documentStatus';

type Props = {
  kind: DocumentKind;
  /**
   * The status must be a number, as its look is found by strict comparison. One that is not known
   * gets the tone of the first status of its kind.
   */
  document: StocktakingDocument & { status: number };
  /** The line under the code. */
  fact: string;
  onPress: () => void;
  children?: ReactNode;
};

/** A plan, count or process in its list. */
export function DocumentCard({ kind, document, fact, onPress, children }: Props) {
  const styles = useStyles(createStyles);
  return (
    <RecordCard
      title={document.code || '-'}
      tag={<StatusTag {...listedStatusLook(kind, document.status)} dot />}
      onPress={onPress}
    >
      <Text style={styles.fact}>{fact}</Text>
      <View style={styles.divider} />
      {children}
    </RecordCard>
  );
}

/** Facts at both ends of a line; what finds no room goes under the other. */
export function FactLine({ children }: { children: ReactNode }) {
  return <View style={useStyles(createStyles).line}>{children}</View>;
}

/**
 * An empty label is left out together with the space behind it, but a value of 0 is still drawn.
 */
type FactProps = {
  label?: string;
  value: string | number;
  /** Of the value, as for a difference. */
  color?: string;
};

export function Fact({ label, value, color }: FactProps) {
  // The value is a text nested in another, so without a `color` it inherits the secondary colour
  // of the outer one.
  const styles = useStyles(createStyles);
  return (
    <Text style={styles.fact}>
      {!!label && `${label} `}
      <Text style={!!color && { color }}>{value}</Text>
    </Text>
  );
}

/**
 * `fact` may shrink below the width of its content, so that a long text wraps instead of pushing
 * past the edge of its line.
 */
const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    fact: {
      ...text.sm,
      flexShrink: 1,
      minWidth: 0,
      color: colors.textSecondary,
      fontVariant: ['tabular-nums'],
    },
    divider: {
      height: StyleSheet.hairlineWidth,
      marginVertical: spacing.xs,
      backgroundColor: colors.divider,
    },
    line: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      columnGap: spacing.md,
      rowGap: spacing.xs,
    },
  });
