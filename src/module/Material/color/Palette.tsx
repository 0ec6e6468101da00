import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Touch } from '@/components/basic/Touch';
import { Swatch } from './Swatch';
import { hslToHex, KEY_HUES, shadesOf } from './shades';

const GREY = '#9CA3AF';

type Props = {
  /** The colour that is chosen. */
  value: string;
  onPick: (hex: string) => void;
  /** Told of the shades of a hue when it is chosen. */
  onHue?: (shades: string[]) => void;
};

/** A row of hues, and the shades of one of them to choose from. */
export function Palette({ value, onPick, onHue }: Props) {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const [hue, setHue] = useState<number | undefined>(0);
  const choose = (next: number | undefined) => {
    setHue(next);
    onHue?.(shadesOf(next));
  };
  return (
    <>
      <View style={styles.hues}>
        {[...KEY_HUES, undefined].map(degrees => (
          <Touch
            key={degrees ?? 'grey'}
            aria-label={`${t('fabricEditor.color.colorHex')} ${degrees === undefined ? GREY : hslToHex(degrees, 100, 50)}`}
            aria-pressed={degrees === hue}
            onPress={() => choose(degrees)}
            style={styles.hue}
          >
            <View style={[styles.ring, styles.round, degrees === hue && styles.chosen]}>
              <Swatch size={28} isRound color={degrees === undefined ? GREY : hslToHex(degrees, 100, 50)} />
            </View>
          </Touch>
        ))}
      </View>
      <View style={styles.shades}>
        {shadesOf(hue).map(hex => {
          const isChosen = hex.toLowerCase() === value.toLowerCase();
          return (
            <Touch
              key={hex}
              aria-label={hex}
              aria-pressed={isChosen}
              onPress={() => onPick(hex)}
              style={styles.shade}
            >
              <View style={[styles.ring, styles.cell, isChosen && styles.chosen]}>
                <View style={[styles.color, { backgroundColor: hex }]} />
              </View>
            </Touch>
          );
        })}
      </View>
    </>
  );
}

const createStyles = ({ colors, radius, spacing }: AppTheme) =>
  StyleSheet.create({
    hues: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: spacing.sm, paddingTop: spacing.sm },
    hue: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    ring: { padding: 2, borderWidth: 2, borderColor: 'transparent' },
    round: { borderRadius: radius.full },
    chosen: { borderColor: colors.primary },
    shades: { flexDirection: 'row', flexWrap: 'wrap', padding: spacing.sm },
    shade: { width: '20%', height: 44 },
    cell: { flex: 1, borderRadius: radius.md },
    color: { flex: 1, borderWidth: 1, borderColor: colors.border, borderRadius: radius.sm },
  });
