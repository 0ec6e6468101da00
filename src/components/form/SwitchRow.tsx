/*
 * Shows a yes-or-no value as a switch in a form row. The value comes from a draft field or
 * straight from the owner; `readBound` makes both look alike, so the drawing below needs no cases.
 * A press hands the opposite value to `onChange`, and the switch moves once the new value comes
 * back.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Touch } from '@/components/basic/Touch';
import { type Bound, readBound } from './draft';
import { FieldRow, type FieldRowProps } from './FieldRow';

type Props<Draft> = Pick<FieldRowProps, 'label' | 'required' | 'errorText' | 'isLast'> &
  Bound<Draft, boolean> & {
    /** What the switch says when it is on and when it is off. */
    texts?: { on: string; off: string };
  };

/** A form row with a switch. The toolkit's own is too small for a finger in the browser. */
function SwitchRowView<Draft>({ texts, ...props }: Props<Draft>) {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  // Takes the binding out of the props, so that the row is not handed the form or the raw boolean.
  const { form: _form, field: _field, value: _value, onChange: _onChange, ...row } = props;
  // With a form, `onChange` writes to the draft and clears the field's error. Without one there is
  // no error here, and `errorText` from the props, spread later, is what the row shows.
  const { value, onChange, errorText } = readBound<Draft, boolean>(props);
  // The default words serve as the row's value. Beside the switch itself, words appear only if
  // `texts` was given.
  const { on, off } = texts ?? {
    on: t('productionOrder.create.urgentYes'),
    off: t('productionOrder.create.urgentNo'),
  };
  return (
    <FieldRow errorText={errorText} {...row} value={value ? on : off}>
      <Touch
        role="switch"
        aria-label={row.label}
        aria-checked={value}
        onPress={() => onChange(!value)}
        style={styles.control}
      >
        {texts && <Text style={styles.text}>{value ? on : off}</Text>}
        <View style={[styles.track, value && styles.on]}>
          <View style={styles.knob} />
        </View>
      </Touch>
    </FieldRow>
  );
}

export const SwitchRow = observer(SwitchRowView) as typeof SwitchRowView;

/**
 * The knob moves by alignment: a track of 48 less padding of 2 on both sides and a knob of 24
 * leaves 20 to travel. The control is 44 high for a finger, but its margins of -6 make it take up
 * just 32 in the row.
 */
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
