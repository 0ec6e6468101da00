import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Icon } from '@/components/basic/Icon';
import { Composing } from '@/platform/Composing';

type Searched = {
  keyword: string;
  setKeyword(text: string): void;
  searchSoon(): void;
  cancelSearch(): void;
  reload(): unknown;
};

export type SearchBoxProps = {
  list: Searched;
  placeholder: string;
  /** Searches for what is typed only when the keyboard's search key is pressed. */
  waitsForSubmit?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Stands between half-typed syllables on an iPhone. */
const SYLLABLE_SPACE = '\u2006';

/** The search field of a list. Half-typed pinyin is not searched for. */
export const SearchBox = observer(({ list, placeholder, waitsForSubmit, style }: SearchBoxProps) => {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const isComposing = useRef(false);
  const [isFocused, setFocused] = useState(false);
  const search = () => {
    if (isComposing.current || list.keyword.includes(SYLLABLE_SPACE)) list.cancelSearch();
    else if (!list.keyword) list.reload();
    else if (!waitsForSubmit) list.searchSoon();
  };
  return (
    <View style={[styles.box, style, isFocused && styles.focused]}>
      <Icon name="search" size={18} color={colors.textTertiary} />
      <Composing
        onChange={composes => {
          isComposing.current = composes;
          search();
        }}
      >
        <TextInput
          value={list.keyword}
          onChangeText={text => {
            list.setKeyword(text);
            search();
          }}
          onSubmitEditing={() => list.reload()}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          placeholder={placeholder}
          placeholderTextColor={colors.textTertiary}
          aria-label={placeholder}
          returnKeyType="search"
          style={styles.input}
        />
      </Composing>
    </View>
  );
});

const createStyles = ({ colors, fonts, radius, spacing }: AppTheme) =>
  StyleSheet.create({
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      minHeight: 44,
      paddingHorizontal: spacing.md,
      borderRadius: radius.full,
      backgroundColor: colors.bgInput,
    },
    focused: { boxShadow: `0 0 0 2px ${colors.borderFocus}` },
    input: {
      flex: 1,
      minWidth: 0,
      alignSelf: 'stretch',
      padding: 0,
      fontSize: fonts.md,
      color: colors.textPrimary,
      // The box around it shows the focus.
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
  });
