/*
 * Draws the head of the user's tab from the global `UserStore`: an avatar with an initial, the
 * name, the login name and a line of tags. Every part has a fallback or is left out, so the band
 * also stands while no user is known.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useGlobalData } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { UserStore } from '@/app/UserStore';

/** Who is signed in, and where. */
export const ProfileBand = observer(() => {
  // Without a user the empty object keeps the destructuring below from throwing, and the band
  // shows a blank name.
  const user = useGlobalData(UserStore).user ?? {};
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { loginName, accountsetName, unitName, roleNames } = user;
  // `||` and not `??`, so that an empty user name gives way to the login name too.
  const name = user.userName || loginName || '';
  // Destructuring takes the first whole character, even one made of two UTF-16 units, which
  // `name[0]` would cut in half. From 'anna' comes 'a', shown as 'A'; an empty name yields the
  // default.
  const [initial = ''] = name;
  // The unit stands in only where there is no account set name, and blank entries drop out. With
  // the account set 'North', the unit 'Cutting' and no roles, just 'North' is left.
  const tags = [accountsetName || unitName, roleNames].filter(Boolean);
  return (
    <View style={styles.band}>
      <View style={styles.avatar} aria-hidden>
        <Text style={styles.initial}>{initial.toUpperCase()}</Text>
      </View>
      <View style={styles.texts}>
        <Text style={styles.name}>{name}</Text>
        {!!loginName && <Text style={styles.text}>{t('mine.jobNo') + loginName}</Text>}
        <View style={styles.tags}>
          {tags.map(tag => (
            <Text key={tag} style={styles.tag}>
              {tag}
            </Text>
          ))}
        </View>
      </View>
    </View>
  );
});

/**
 * The band has the same primary colour as the page behind it, hence the white and half-transparent
 * white of its texts.
 */
const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    band: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.base,
      paddingHorizontal: spacing.lg,
      paddingTop: spacing.sm,
      paddingBottom: spacing.xl,
      backgroundColor: colors.primary,
    },
    avatar: {
      width: 60,
      height: 60,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.full,
      backgroundColor: 'white',
    },
    initial: { ...text.xxl, fontWeight: fontWeight.bold, color: colors.primary },
    texts: { flex: 1, gap: spacing.xs },
    name: { ...text.xl, fontWeight: fontWeight.bold, color: 'white' },
    text: { ...text.sm, color: colors.whiteAlpha80 },
    tags: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    tag: {
      ...text.sm,
      paddingHorizontal: spacing.sm,
      paddingVertical: spacing.xxs,
      borderRadius: radius.sm,
      color: 'white',
      backgroundColor: colors.whiteAlpha20,
    },
  });
