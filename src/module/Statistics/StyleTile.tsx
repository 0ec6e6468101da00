import { StyleSheet } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { avatarColor } from '@/components/basic/avatarColor';
import * as Light from '@/platform/lightViews';

const COLORS = ['#FDE68A', '#A7F3D0', '#FCA5A5', '#BFDBFE', '#DDD6FE', '#FECACA', '#FCD34D', '#86EFAC'];

/** Stands for a style that has no picture: the first letter of its code, on a colour of its own. */
export function StyleTile({ code = '' }: { code?: string }) {
  const styles = useStyles(createStyles);
  return (
    <Light.View style={[styles.tile, { backgroundColor: avatarColor(code, COLORS) }]}>
      <Light.Text style={styles.letter}>{[...(code.trim() || '?')][0]}</Light.Text>
    </Light.View>
  );
}

const createStyles = ({ fontWeight, radius, text }: AppTheme) =>
  StyleSheet.create({
    tile: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: radius.md },
    letter: {
      ...text.xl,
      fontWeight: fontWeight.bold,
      color: 'white',
      // The colours are as pale as the letter.
      textShadowColor: 'rgba(0,0,0,0.5)',
      textShadowOffset: { width: 0, height: 1 },
      textShadowRadius: 2,
    },
  });
