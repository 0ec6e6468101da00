import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useGlobalData } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { UserStore } from '@/app/UserStore';
import { Icon } from '@/components/basic/Icon';
import { type Refresh, RefreshButton } from '@/components/page/RefreshButton';
import { ScreenStatusBar } from '@/platform/ScreenStatusBar';
import { greetingAt, longDate } from './day';

type Props = {
  now: Date;
  /** What refreshes the screen in a browser. */
  refresh?: Refresh;
};

/** The coloured band that greets the user. */
export const HomeHeader = observer(({ now, refresh }: Props) => {
  const { user } = useGlobalData(UserStore);
  const styles = useStyles(createStyles);
  const { spacing } = useTheme();
  const { top, left, right } = useSafeAreaInsets();
  const company = user?.accountsetName || user?.unitName;
  const room = {
    paddingTop: top + spacing.md,
    paddingLeft: left + spacing.lg,
    paddingRight: right + spacing.lg,
  };
  return (
    <View style={[styles.band, room]}>
      <ScreenStatusBar barStyle="light-content" />
      <View style={styles.person}>
        <View style={styles.names}>
          <Text style={styles.small}>{greetingAt(now)}</Text>
          <Text role="heading" numberOfLines={1} style={styles.name}>
            {user?.userName || user?.loginName || '用户'}
          </Text>
        </View>
        {refresh && <RefreshButton {...refresh} color="white" />}
        <View style={styles.bell}>
          <Icon name="bell" size={20} color="white" />
        </View>
      </View>
      <Text style={styles.small}>{[company, longDate(now)].filter(Boolean).join(' · ')}</Text>
    </View>
  );
});

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    band: {
      gap: spacing.xs,
      paddingBottom: spacing.base,
      backgroundColor: colors.primary,
    },
    person: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    names: { flex: 1 },
    small: { ...text.sm, color: colors.whiteAlpha80 },
    name: { ...text.xl, lineHeight: 30, fontWeight: fontWeight.semibold, color: 'white' },
    bell: {
      width: 40,
      height: 40,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.full,
      backgroundColor: colors.whiteAlpha20,
    },
  });
