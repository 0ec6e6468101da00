import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { ConfirmSheet } from '@/components/overlay/ConfirmSheet';
import { useLayer } from '@/components/overlay/Modal';
import { daysInMonth } from './day';
import { firstDate, type PickedDate, pickedDayText, withRealDay } from './pickedDate';
import { Wheel } from './Wheel';

export type DatePickerOptions = {
  /** The day to open on, which may carry a time; today when it is missing, no real day or outside the years. */
  initialValue?: string | null;
  /** Ten years before and after the current one by default. */
  minYear?: number;
  maxYear?: number;
  title?: string;
  /** Receives the chosen day as "YYYY-MM-DD"; such texts sort as days do. */
  onConfirm: (day: string) => void;
  onCancel?: () => void;
};

const numbers = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, position) => ({
    label: String(first + position).padStart(2, '0'),
    value: first + position,
  }));

export function DatePickerPanel(options: DatePickerOptions) {
  const thisYear = new Date().getFullYear();
  const { minYear = thisYear - 10, maxYear = thisYear + 10, title, onConfirm, onCancel } = options;
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { hide } = useLayer();
  const [date, setDate] = useState(() => firstDate(options.initialValue, minYear, maxYear));
  // What the wheels show while they still turn: Confirm may come before they rest.
  const shown = useRef(date);

  const columns: Record<keyof PickedDate, ReturnType<typeof numbers>> = {
    year: numbers(minYear, maxYear),
    month: numbers(1, 12),
    day: numbers(1, daysInMonth(date.year, date.month)),
  };
  const cancel = () => {
    hide();
    onCancel?.();
  };
  const confirm = () => {
    hide();
    onConfirm(pickedDayText(shown.current));
  };

  return (
    <ConfirmSheet title={title || t('datePicker.title')} onCancel={cancel} onConfirm={confirm}>
      <View style={styles.wheels}>
        {(['year', 'month', 'day'] as const).map(part => (
          <Wheel
            key={part}
            name={t(part)}
            options={columns[part]}
            value={date[part]}
            onTurn={value => {
              shown.current = { ...shown.current, [part]: value };
            }}
            onRest={() => {
              shown.current = withRealDay(shown.current);
              setDate(shown.current);
            }}
          />
        ))}
      </View>
    </ConfirmSheet>
  );
}

const createStyles = ({ spacing }: AppTheme) =>
  StyleSheet.create({
    wheels: {
      flexDirection: 'row',
      alignSelf: 'center',
      width: '100%',
      maxWidth: 480,
      gap: spacing.sm,
      padding: spacing.base,
    },
  });
