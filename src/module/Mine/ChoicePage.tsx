import { View } from 'react-native';
import { useTheme } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { Icon } from '@/components/basic/Icon';
import { MenuRow } from '@/components/basic/MenuRow';
import { FormPage } from '@/components/form/FormPage';

type Props<Value> = {
  title: string;
  choices: { value: Value; label: string; description?: string }[];
  current: Value;
  /** Applies the value and keeps it on the device. */
  onChoose: (value: Value) => Promise<void>;
};

/** Offers the values of one setting. The page stays after a press. */
export function ChoicePage<Value extends string>({ title, choices, current, onChoose }: Props<Value>) {
  const { colors } = useTheme();
  // On a device that refuses to keep the value it holds until the app ends.
  const choose = (value: Value) => value !== current && onChoose(value).catch(() => {});
  return (
    <FormPage title={title}>
      <View role="radiogroup" aria-label={title}>
        <Card>
          {choices.map(({ value, label, description }, position) => {
            const isCurrent = value === current;
            return (
              <MenuRow
                key={value}
                role="radio"
                aria-checked={isCurrent}
                label={label}
                description={description}
                end={isCurrent && <Icon name="check" size={18} color={colors.primary} />}
                onPress={() => choose(value)}
                isLast={position === choices.length - 1}
              />
            );
          })}
        </Card>
      </View>
    </FormPage>
  );
}
