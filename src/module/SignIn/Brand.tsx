import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Path, Svg } from '@/platform/svg';
import { FOCUS_BLUE, TEXT_TERTIARY } from './loginPalette';

const shirt =
  'M393 262L262 329L198 486L300 530L332 474V762H692V474L724 530L826 486L762 329L631 262C612 316 568 348 512 348C456 348 412 316 393 262Z';
const seam = 'M352 704h44M444 704h44M536 704h44M628 704h44';

/** The app's icon, name and purpose. */
export function Brand() {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  return (
    <View style={styles.brand}>
      <View style={styles.icon}>
        <Svg
          width={64}
          height={64}
          viewBox="0 0 1024 1024"
          strokeLinecap="round"
          strokeLinejoin="round"
          aria-hidden
        >
          <Path d={shirt} fill="white" stroke="white" strokeWidth={32} />
          <Path d={seam} stroke={FOCUS_BLUE} strokeWidth={20} />
        </Svg>
      </View>
      <Text role="heading" style={styles.title}>
        {t('login.brand.title')}
      </Text>
      <Text style={styles.subtitle}>{t('login.brand.subtitle')}</Text>
    </View>
  );
}

const createStyles = ({ fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    brand: { alignItems: 'center', gap: spacing.xs },
    icon: {
      marginBottom: spacing.md,
      borderRadius: 16,
      backgroundColor: FOCUS_BLUE,
      boxShadow: '0 8px 24px rgba(22,119,255,0.35)',
    },
    title: { ...text.xl, fontWeight: fontWeight.bold, letterSpacing: 0.5, color: 'white' },
    subtitle: { ...text.sm, letterSpacing: 1, color: TEXT_TERTIARY },
  });
