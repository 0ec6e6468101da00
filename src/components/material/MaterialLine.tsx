import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { TickBox } from '@/components/basic/TickBox';
import { Touch } from '@/components/basic/Touch';
import { useFault } from '@/components/form/FormPlaces';
import { withUnit } from '@/components/values/quantity';
import { MaterialHead } from './MaterialHead';
import { type MaterialNames, skuText } from './materialKind';

type Props = {
  line: MaterialNames;
  /** Shows it with the line's unit, as received; null reads "-". */
  qty?: number | string | null;
  /** Stands at the right in place of the quantity. */
  end?: ReactNode;
  /** An input at the right, which a touch on the line leaves alone. */
  input?: ReactNode;
  /** A line under the names, such as a remark. */
  note?: string | null;
  /** Without a size there is no picture. */
  pictureSize?: number;
  /** Given together, they put a tick before the line. */
  isTicked?: boolean;
  onTick?: () => void;
  /** Gives the line an × that removes it. */
  onRemove?: () => void;
  isLast?: boolean;
  /** What is wrong with its entries: the page scrolls to the first such line. */
  errorText?: string;
  /** Stands under the names over the whole width: figures, inputs. */
  children?: ReactNode;
};

/** One material in a bill, to read or to fill in. */
export function MaterialLine({
  line,
  qty,
  end,
  input,
  isTicked,
  onTick,
  onRemove,
  isLast,
  errorText,
  children,
  ...head
}: Props) {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const name = [line.materialName || line.materialCode, skuText(line)].filter(Boolean).join(' ');
  const quantity = qty === undefined ? undefined : withUnit(qty, line.unitName);
  const row = useFault(!!errorText);
  return (
    <View ref={row} style={[styles.line, isLast && styles.last]}>
      <View style={[styles.top, !!input && styles.centred]}>
        <Touch role="checkbox" aria-label={name} aria-checked={isTicked} onPress={onTick} style={styles.head}>
          {!!onTick && <TickBox isTicked={!!isTicked} />}
          <View style={styles.names}>
            <MaterialHead {...head} line={line} disableBrowser={!!onTick} end={end ?? quantity} />
          </View>
        </Touch>
        {!!input && <View style={styles.input}>{input}</View>}
        {!!onRemove && (
          <Touch aria-label={`${t('common.delete')} ${name}`} onPress={onRemove} style={styles.remove}>
            <Text style={styles.cross}>×</Text>
          </Touch>
        )}
      </View>
      {children}
      {!!errorText && (
        <Text role="alert" style={styles.error}>
          {errorText}
        </Text>
      )}
    </View>
  );
}

const createStyles = ({ colors, fonts, spacing, text }: AppTheme) =>
  StyleSheet.create({
    line: {
      gap: spacing.sm,
      marginHorizontal: spacing.base,
      paddingVertical: spacing.md,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.divider,
    },
    last: { borderBottomWidth: 0 },
    top: { flexDirection: 'row', alignItems: 'flex-start' },
    centred: { alignItems: 'center' },
    head: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 44 },
    names: { flex: 1 },
    input: { width: 88, marginLeft: spacing.sm },
    remove: {
      width: 44,
      minHeight: 44,
      marginRight: -spacing.md,
      alignItems: 'center',
      justifyContent: 'center',
    },
    cross: { fontSize: fonts.lg, color: colors.textTertiary },
    error: { ...text.sm, color: colors.danger },
  });
