import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Chips } from '@/components/basic/Chips';
import { type Bound, readBound } from './draft';
import { FieldRow, type FieldRowProps } from './FieldRow';

type Props<Draft, Value> = Pick<FieldRowProps, 'label' | 'required' | 'errorText' | 'isLast'> &
  Bound<Draft, Value> & {
    /** Each may have a ground of its own while it is chosen. */
    options: readonly { label: string; value: Value; color?: string }[];
  };

/** A form row with a few choices side by side, one of which holds. */
function ChoiceRowView<Draft, const Value>({ options, ...props }: Props<Draft, Value>) {
  const { form: _form, field: _field, value: _value, onChange: _onChange, ...row } = props;
  const { value, onChange, errorText } = readBound<Draft, Value>(props);
  return (
    <FieldRow
      errorText={errorText}
      {...row}
      value={options.find(option => option.value === value)?.label ?? ''}
    >
      <View style={styles.choices}>
        <Chips
          isRight
          chips={options.map(option => ({
            key: option.label,
            label: option.label,
            color: option.color,
            isActive: option.value === value,
            onPress: () => onChange(option.value),
          }))}
        />
      </View>
    </FieldRow>
  );
}

export const ChoiceRow = observer(ChoiceRowView) as typeof ChoiceRowView;

// As high as a finger without making the row higher.
const styles = StyleSheet.create({ choices: { flexShrink: 1, marginVertical: -6 } });
