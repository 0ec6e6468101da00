import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { appNameAndVersion } from '@/app/appVersion';
import { deployment } from '@/app/deployment';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { MenuRow } from '@/components/basic/MenuRow';
import { Touch } from '@/components/basic/Touch';
import { Page } from '@/components/page/Page';

const { customerServicePhone, email, companyAddress, icpNumber, serviceAgreementUrl, privacyPolicyUrl } =
  deployment.about;

/** What the app is, and who stands behind it. */
export function AboutScreen() {
  const styles = useStyles(createStyles);
  const { t, locale } = useI18n();
  return (
    <Page title={t('about.title')}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <View style={styles.app}>
          <Image source={require('@/assets/icon.png')} style={styles.icon} aria-hidden />
          <Text style={styles.version}>{appNameAndVersion}</Text>
        </View>
        <Card>
          <MenuRow label={t('about.customerServicePhone')} value={customerServicePhone} />
          <MenuRow label={t('about.email')} value={email} />
          <MenuRow label={t('about.address')} value={companyAddress[locale]} isLast />
        </Card>
        <View style={styles.gap} />
        <View style={styles.links}>
          <PageLink title={t('about.serviceAgreement')} url={serviceAgreementUrl} />
          <Text style={styles.small}>{'    |    '}</Text>
          <PageLink title={t('about.privacyPolicy')} url={privacyPolicyUrl} />
        </View>
        <Text style={styles.small}>{icpNumber[locale]}</Text>
      </ScrollView>
    </Page>
  );
}

function PageLink({ title, url }: { title: string; url: string }) {
  const styles = useStyles(createStyles);
  const { navigate } = useNavigation();
  return (
    <Touch role="link" onPress={() => navigate('WebView', { url, title })} style={styles.link}>
      <Text style={styles.linkText}>{title}</Text>
    </Touch>
  );
}

const createStyles = ({ colors, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    content: { flexGrow: 1, paddingBottom: spacing.base },
    app: { alignItems: 'center', gap: spacing.md, paddingTop: spacing.xxxl, paddingBottom: spacing.base },
    icon: { width: 80, height: 80, borderRadius: radius.xl },
    version: { ...text.sm, color: colors.textSecondary },
    gap: { flex: 1, minHeight: spacing.xl },
    links: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
    link: { minHeight: 44, justifyContent: 'center' },
    linkText: { ...text.sm, color: colors.primary },
    small: { ...text.xs, textAlign: 'center', color: colors.textTertiary },
  });
