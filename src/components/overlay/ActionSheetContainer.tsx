/*
 * Draws the content of an action sheet: an optional view on top, a heading, a scrolling list of
 * choices and a cancel row. It must be drawn inside a layer, because it takes `hide` from
 * `useLayer`, which throws elsewhere. A choice first closes that layer and is reported afterwards,
 * while cancel closes it and reports nothing.
 */
import {
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { useLayer } from './Modal';
import type { ActionSheetOptions } from './showActionSheetWithOptions';

/**
 * `onChoose` gets the position in `options`, counted from 0; the cancel row has no index.
 */
type Props = ActionSheetOptions & { onChoose: (index: number) => void };

export function ActionSheetContainer({ options, onChoose, renderTopChild, ...look }: Props) {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  // `hide` can be taken off the layer and passed as a handler because Layer binds its methods.
  const { hide } = useLayer();
  // The list gets the smaller of 80% of the height and the height less 160. A window 900 high
  // gives min(720, 740) = 720, one 400 high min(320, 240) = 240; the two meet at 800.
  const { height } = useWindowDimensions();
  const { bottom, left, right } = useSafeAreaInsets();
  // With both given, only the title is shown. An empty title also gives way to the message.
  const title = look.title || look.message;
  // These margins go on the texts and the list, not on the sheet, so its background still reaches
  // the screen's edges beside a notch.
  const room = { marginLeft: left, marginRight: right };
  // Colours the cancel row and the options, except the destructive one, which keeps its danger
  // colour.
  const tint = look.tintColor ? { color: look.tintColor } : undefined;

  const choose = async (index: number) => {
    // Waits until the layer has left `layers`, so whatever `onChoose` opens does not lie over a
    // sheet that is still closing.
    await hide();
    onChoose(index);
  };
  return (
    <>
      {renderTopChild?.()}
      <View style={[styles.sheet, { paddingBottom: bottom }]}>
        {!!title && (
          <Text testID="title" role="heading" style={[styles.title, room]}>
            {title}
          </Text>
        )}
        <ScrollView
          // On a low window the title and the way out need the rest.
          style={[room, { maxHeight: Math.min(height * 0.8, height - 160) }]}
          showsVerticalScrollIndicator={false}
        >
          {options.map((option, index) => (
            <Row
              // biome-ignore lint/suspicious/noArrayIndexKey: two choices may read the same
              key={index}
              testID={`item_${index}`}
              label={option}
              style={index === look.destructiveButtonIndex ? styles.destructive : tint}
              onPress={() => choose(index)}
            />
          ))}
        </ScrollView>
        <View style={styles.gap} />
        <Row
          testID="cancel-item"
          label={look.cancelText ?? t('cancel')}
          style={[styles.cancel, room, tint]}
          onPress={hide}
        />
      </View>
    </>
  );
}

type RowProps = { label: string; testID: string; style: StyleProp<TextStyle>; onPress: () => void };

/**
 * The given style comes after the label's own, so its colour wins over the default one.
 */
function Row({ label, testID, style, onPress }: RowProps) {
  const styles = useStyles(createStyles);
  return (
    <Pressable
      testID={testID}
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Text style={[styles.label, style]}>{label}</Text>
    </Pressable>
  );
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    sheet: {
      borderTopLeftRadius: radius.lg,
      borderTopRightRadius: radius.lg,
      backgroundColor: colors.bgCard,
      overflow: 'hidden',
    },
    title: {
      ...text.md,
      paddingHorizontal: spacing.base,
      paddingVertical: spacing.md,
      borderBottomWidth: 0.5,
      borderBottomColor: colors.divider,
      lineHeight: 21,
      textAlign: 'center',
      color: colors.textTertiary,
    },
    row: {
      minHeight: 52,
      justifyContent: 'center',
      paddingHorizontal: spacing.base,
      paddingVertical: spacing.sm,
      borderBottomWidth: 0.5,
      borderBottomColor: colors.divider,
    },
    pressed: { backgroundColor: colors.bgPage },
    label: { ...text.base, textAlign: 'center', color: colors.textPrimary },
    destructive: { color: colors.danger },
    gap: { height: spacing.sm, backgroundColor: colors.bgPage },
    cancel: { fontWeight: fontWeight.medium },
  });
