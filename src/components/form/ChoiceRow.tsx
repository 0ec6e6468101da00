import { StyleSheet, View } from 'react-native';
import { Chips } from '@/components/Chips';
import { FieldRow, type FieldRowProps } from './FieldRow';

type Props<Value> = Pick<FieldRowProps, 'label' | 'required' | 'errorText' | 'isLast'> & {
  options: readonly { label: string; value: Value }[];
  value: Value;
  /** Without it the row only tells the choice. */
  onChange?: (value: Value) => void;
};

/** A form row with a few choices side by side, one of which holds. */
export function ChoiceRow<Value>({ options, value, onChange, ...row }: Props<Value>) {
  if (!onChange) return <FieldRow {...row} value={options.find(option => option.value === value)?.label} />;
  return (
    <FieldRow {...row}>
      <View style={styles.choices}>
        <Chips
          chips={options.map(option => ({
            key: option.label,
            label: option.label,
            isActive: option.value === value,
            onPress: () => onChange(option.value),
          }))}
        />
      </View>
    </FieldRow>
  );
}

// As high as a finger without making the row higher.
const styles = StyleSheet.create({ choices: { flexShrink: 1, marginVertical: -6 } });
