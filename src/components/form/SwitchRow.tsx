import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Touch } from '@/components/Touch';
import { FieldRow, type FieldRowProps } from './FieldRow';

type Props = Pick<FieldRowProps, 'label' | 'isLast'> & {
  value: boolean;
  onChange: (value: boolean) => void;
  /** What the switch says when it is on and when it is off. */
  texts?: { on: string; off: string };
};

/** A form row with a switch. The toolkit's own is too small for a finger in the browser. */
export function SwitchRow({ label, isLast, value, onChange, texts }: Props) {
  const styles = useStyles(createStyles);
  return (
    <FieldRow label={label} isLast={isLast}>
      <Touch
        role="switch"
        aria-label={label}
        aria-checked={value}
        onPress={() => onChange(!value)}
        style={styles.control}
      >
        {texts && <Text style={styles.text}>{value ? texts.on : texts.off}</Text>}
        <View style={[styles.track, value && styles.on]}>
          <View style={styles.knob} />
        </View>
      </Touch>
    </FieldRow>
  );
}

const createStyles = ({ colors, radius, shadow, spacing, text }: AppTheme) =>
  StyleSheet.create({
    control: { flexDirection: 'row', alignItems: 'center', minHeight: 44, marginVertical: -6 },
    text: { ...text.md, marginRight: spacing.sm, color: colors.textSecondary },
    track: {
      width: 48,
      padding: 2,
      alignItems: 'flex-start',
      borderRadius: radius.full,
      backgroundColor: colors.border,
    },
    on: { alignItems: 'flex-end', backgroundColor: colors.primary },
    knob: { width: 24, height: 24, borderRadius: radius.full, backgroundColor: 'white', ...shadow.sm },
  });
