/*
 * Draws a row of three slots: a left one with the back button or its substitute and the refresh
 * button, the title, and a right one with an action. The bar pads itself by the safe area insets,
 * so its background also fills the strip behind the status bar, whose style it sets as well.
 * `NavigationHeader` hands all its props on to `LeftItem` and `RightItem`, which pick what they
 * need. Whether there is a back button depends on the place of the current route in its navigator.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import type { ReactNode } from 'react';
import {
  type StatusBarStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Icon } from '@/components/basic/Icon';
import { Touch } from '@/components/basic/Touch';
import { ScreenStatusBar } from '@/platform/ScreenStatusBar';
import { type Refresh, RefreshButton } from './RefreshButton';

/** What the bar and its way back take at least. */
const HEADER_HEIGHT = 44;
const BACK_WIDTH = 44;

/**
 * Hiding a side wins over whatever is given for it: with `leftItemHidden` neither `leftItem` nor
 * `alwaysShowBackItem` shows anything.
 */
export type NavigationHeaderProps = {
  /** A text is drawn as the title, a view as it is. */
  titleItem?: ReactNode;
  /** Takes the place of the back button. */
  leftItem?: ReactNode;
  /**
   * Replaces going back when the back button is pressed. A `leftItem` has to handle its own
   * presses.
   */
  onLeftItemClick?: () => void;
  /** A text is drawn as an action, a view as it is. */
  rightItem?: ReactNode;
  onRightItemClick?: () => void;
  /**
   * Counts only for a text, as does `onRightItemClick`; a view given as `rightItem` gets neither
   * of them.
   */
  rightItemDisabled?: boolean;
  leftItemHidden?: boolean;
  rightItemHidden?: boolean;
  /** Shows the back button on the first screen too. */
  alwaysShowBackItem?: boolean;
  backgroundColor?: string;
  /**
   * Unless given, it follows the theme and not `backgroundColor`: light content in the dark theme,
   * dark content otherwise. A bar with a colour of its own may need it set.
   */
  statusBarStyle?: StatusBarStyle;
  style?: StyleProp<ViewStyle>;
  /**
   * Its colour, if it has one, is used for the refresh button too, so that both stand out from the
   * same background.
   */
  titleTextStyle?: StyleProp<TextStyle>;
  /**
   * Applied after the disabled style, so a colour in it also replaces the grey of a disabled
   * action.
   */
  rightTextStyle?: StyleProp<TextStyle>;
  /** What refreshes the screen in a browser. */
  refresh?: Refresh;
};

/** The bar at the top of a screen. */
export function NavigationHeader(props: NavigationHeaderProps) {
  const { titleItem, style, titleTextStyle, refresh } = props;
  const styles = useStyles(createStyles);
  const { colors, isDark } = useTheme();
  const { top, left, right } = useSafeAreaInsets();
  const { backgroundColor = colors.navBg } = props;
  // A bar in a colour of its own needs no line.
  const borderBottomColor = props.backgroundColor ?? colors.navBorder;
  // Added to the slots' least height: with a top inset of 50 the bar is at least 50 + 44 = 94
  // high, without its line.
  const room = { paddingTop: top, paddingLeft: left, paddingRight: right };
  return (
    <View style={[styles.bar, room, { backgroundColor, borderBottomColor }, style]}>
      <ScreenStatusBar barStyle={props.statusBarStyle ?? (isDark ? 'light-content' : 'dark-content')} />
      <View style={styles.left}>
        {!props.leftItemHidden && <LeftItem {...props} />}
        {refresh && (
          <RefreshButton {...refresh} color={StyleSheet.flatten(titleTextStyle)?.color as string} />
        )}
      </View>
      <View style={styles.title}>
        {typeof titleItem === 'string' ? (
          <Text role="heading" numberOfLines={2} style={[styles.titleText, titleTextStyle]}>
            {titleItem}
          </Text>
        ) : (
          titleItem
        )}
      </View>
      <View style={styles.right}>{!props.rightItemHidden && <RightItem {...props} />}</View>
    </View>
  );
}

/**
 * The back button is a component of its own so that its navigation hooks run only when it is
 * really wanted; `useRoute` throws outside a screen.
 */
function LeftItem(props: NavigationHeaderProps) {
  const styles = useStyles(createStyles);
  if (props.leftItem) return <View style={styles.leftItem}>{props.leftItem}</View>;
  return <BackButton {...props} />;
}

function BackButton({ alwaysShowBackItem, onLeftItemClick }: NavigationHeaderProps) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { t } = useI18n();
  const navigation = useNavigation();
  const { key } = useRoute();
  // Keys are compared because the same screen may stand in a stack more than once. With the routes
  // First and Second, Second's key differs from that of `routes[0]`, so it gets a button. The
  // routes are those of the nearest navigator, so the first screen of a nested one counts as first
  // too.
  const isFirst = navigation.getState()?.routes[0]?.key === key;
  // Must stay below the hooks, which have to run in the same order on every render.
  if (isFirst && !alwaysShowBackItem) return null;

  // With `alwaysShowBackItem` the button may stand where nothing lies behind; the press then does
  // nothing.
  const goBack = () => {
    if (navigation.canGoBack()) navigation.goBack();
  };
  return (
    <Touch aria-label={t('back')} onPress={onLeftItemClick ?? goBack} style={styles.back}>
      <Icon name="chevron-left" color={colors.primary} />
    </Touch>
  );
}

function RightItem({
  rightItem,
  rightItemDisabled,
  onRightItemClick,
  rightTextStyle,
}: NavigationHeaderProps) {
  const styles = useStyles(createStyles);
  // A view, or nothing at all, goes into the slot without a press area around it.
  if (typeof rightItem !== 'string') return rightItem;
  return (
    <Touch disabled={rightItemDisabled} onPress={onRightItemClick} style={styles.action}>
      <Text style={[styles.actionText, rightItemDisabled && styles.disabled, rightTextStyle]}>
        {rightItem}
      </Text>
    </Touch>
  );
}

/**
 * Both outer slots take at least 21% of the row, which keeps the title centred until one of them
 * outgrows that. On a row 400 wide they get 84 each and leave 232 for the title.
 */
const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) => {
  const slot = { minHeight: HEADER_HEIGHT, justifyContent: 'center' } as const;
  return StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      borderBottomWidth: StyleSheet.hairlineWidth,
    },
    left: { minHeight: HEADER_HEIGHT, minWidth: '21%', flexDirection: 'row', alignItems: 'center' },
    leftItem: { paddingLeft: spacing.md },
    title: { ...slot, flex: 1, alignItems: 'center', paddingVertical: spacing.xs },
    titleText: {
      ...text.lg,
      fontWeight: fontWeight.semibold,
      textAlign: 'center',
      color: colors.navText,
    },
    right: { ...slot, minWidth: '21%', paddingRight: spacing.base, alignItems: 'flex-end' },
    back: {
      minWidth: BACK_WIDTH,
      minHeight: HEADER_HEIGHT,
      justifyContent: 'center',
      paddingLeft: spacing.md,
    },
    action: { minWidth: 44, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
    actionText: { ...text.md, color: colors.primary },
    disabled: { color: colors.textDisabled },
  });
};
