import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Touch } from '@/components/basic/Touch';
import { ConfirmSheet } from '@/components/overlay/ConfirmSheet';
import { useLayer } from '@/components/overlay/Modal';
import { showSheet } from '@/components/overlay/Sheet';
import { ColorValueRow } from './ColorValueRow';
import { Palette } from './Palette';
import { Swatch } from './Swatch';
import { isHex, QUICK_COLORS } from './swatches';

type Props = {
  initialHex: string;
  /** Told of the colour that was chosen; '' when it was emptied. */
  onConfirm: (hex: string) => void;
};

/** Chooses what a colour looks like. */
export const showColorPickerSheet = (props: Props) =>
  showSheet(<ColorPickerSheet {...props} />, { maskClosable: false });

function ColorPickerSheet({ initialHex, onConfirm }: Props) {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { hide } = useLayer();
  const [value, setValue] = useState(initialHex);
  const [isWrong, setWrong] = useState(false);
  const choose = (hex: string) => {
    setValue(hex);
    setWrong(false);
  };
  const confirm = () => {
    if (value && !isHex(value)) return setWrong(true);
    onConfirm(value);
    return hide();
  };
  return (
    <ConfirmSheet title="选择颜色" onConfirm={confirm}>
      <ScrollView keyboardShouldPersistTaps="handled" bounces={false}>
        <ColorValueRow
          value={value}
          onChange={choose}
          errorText={isWrong ? t('fabricEditor.validate.colorHexFormat') : undefined}
        />
        <Palette value={value} onPick={choose} />
        <Text style={styles.title}>快捷色</Text>
        <View style={styles.chips}>
          {QUICK_COLORS.map(({ label, value: hex }) => {
            const isChosen = hex.toLowerCase() === value.toLowerCase();
            return (
              <Touch key={hex} aria-pressed={isChosen} onPress={() => choose(hex)} style={styles.place}>
                <View style={[styles.chip, isChosen && styles.chosen]}>
                  <Swatch size={14} isRound color={hex} />
                  <Text style={[styles.label, isChosen && styles.chosenLabel]}>{label}</Text>
                </View>
              </Touch>
            );
          })}
        </View>
      </ScrollView>
    </ConfirmSheet>
  );
}

const createStyles = ({ colors, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    title: { ...text.sm, paddingHorizontal: spacing.base, color: colors.textSecondary },
    chips: { flexDirection: 'row', flexWrap: 'wrap', padding: spacing.sm },
    place: { width: '25%', minHeight: 44, justifyContent: 'center', paddingHorizontal: spacing.xs },
    chip: {
      minHeight: 34,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.xs,
      borderWidth: 1,
      borderColor: colors.border,
      borderRadius: radius.full,
    },
    chosen: { borderColor: colors.primary },
    label: { ...text.sm, color: colors.textPrimary },
    chosenLabel: { color: colors.primary },
  });
