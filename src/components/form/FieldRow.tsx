import { createContext, type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Touch } from '@/components/basic/Touch';
import { useFault } from './FormPlaces';
import { useReadOnly } from './ReadOnly';

export type FieldRowProps = {
  label: string;
  required?: boolean;
  errorText?: string;
  /** What has been chosen or entered, in words; all that a read-only form shows. */
  value?: string | null;
  /** Stands in its place while nothing has; "-" unless given. */
  placeholder?: string;
  /** Makes the whole row one touch target, as for a picker. */
  onPress?: () => void;
  /** Takes the choice back; given only when there is one. */
  onClear?: () => void;
  isLast?: boolean;
  /** "top" for a control of several lines. */
  labelAlign?: 'top';
  style?: StyleProp<ViewStyle>;
  /** Another control than a choice. */
  children?: ReactNode;
};

const LabelContext = createContext<string | undefined>(undefined);

/** For input fields: the label of the row around them, which names them for screen readers. */
export const useFieldLabel = () => useContext(LabelContext);

/** One labelled row of a form. */
export function FieldRow(props: FieldRowProps) {
  return useReadOnly() ? <Fact {...props} /> : <Entry {...props} />;
}

/** What a row holds, in a form that can only be read. Another control without words for it stays. */
const Fact = ({ label, value, isLast, style, children }: FieldRowProps) => (
  <Entry label={label} value={value} isLast={isLast} style={style}>
    {value === undefined ? children : undefined}
  </Entry>
);

function Entry({
  label,
  required,
  errorText,
  value,
  placeholder,
  onPress,
  onClear,
  isLast,
  labelAlign,
  style,
  children,
}: FieldRowProps) {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const isTop = labelAlign === 'top';
  const row = useFault(!!errorText);
  return (
    <View ref={row} style={[styles.row, isLast && styles.last, style]}>
      <Touch onPress={onPress} style={styles.main}>
        <View style={[styles.line, isTop && styles.topLine]}>
          {!!label && (
            <View style={[styles.labelColumn, isTop && styles.topLabel]}>
              <Text style={styles.label}>
                {label}
                {required && <Text style={styles.mark}> *</Text>}
              </Text>
            </View>
          )}
          <View style={styles.value}>
            <View style={[styles.control, isTop && styles.topControl]}>
              <LabelContext value={label}>
                {children ?? (
                  <Text style={[styles.choice, !value && styles.placeholder]}>
                    {value || placeholder || '-'}
                  </Text>
                )}
              </LabelContext>
              {!!onPress && !onClear && (
                <Text aria-hidden style={styles.arrow}>
                  ›
                </Text>
              )}
            </View>
            {!!errorText && (
              <Text role="alert" numberOfLines={2} style={[styles.error, isTop && styles.topError]}>
                {errorText}
              </Text>
            )}
          </View>
        </View>
      </Touch>
      {!!onClear && (
        <Touch aria-label={t('common.clear')} onPress={onClear} style={styles.clear}>
          <Text style={styles.cross}>×</Text>
        </Touch>
      )}
    </View>
  );
}

const createStyles = ({ colors, fonts, spacing, text }: AppTheme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      borderBottomWidth: 1,
      borderBottomColor: colors.divider,
      backgroundColor: colors.bgCard,
    },
    main: { flex: 1, minWidth: 0, paddingHorizontal: spacing.base, paddingVertical: spacing.sm },
    last: { borderBottomWidth: 0 },
    line: { minHeight: 32, flexDirection: 'row', alignItems: 'center' },
    topLine: { alignItems: 'flex-start' },
    // Wide enough for the longest word when people enlarge the text.
    labelColumn: { minWidth: 96, maxWidth: '45%', marginRight: spacing.md },
    topLabel: { paddingTop: spacing.xs },
    label: { ...text.md, color: colors.textSecondary },
    mark: { color: colors.danger },
    value: { flex: 1, minWidth: 0 },
    control: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
    topControl: { flexDirection: 'column', alignItems: 'stretch', justifyContent: 'flex-start' },
    choice: { ...text.md, flexShrink: 1, minWidth: 0, textAlign: 'right', color: colors.textPrimary },
    placeholder: { color: colors.textTertiary },
    arrow: { ...text.md, marginLeft: spacing.xs, color: colors.textTertiary },
    clear: {
      width: 44,
      minHeight: 44,
      marginLeft: -spacing.base,
      alignItems: 'center',
      justifyContent: 'center',
    },
    cross: { fontSize: fonts.lg, color: colors.textTertiary },
    error: { ...text.sm, marginTop: spacing.xs, textAlign: 'right', color: colors.danger },
    topError: { textAlign: 'left' },
  });
