import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Touch } from '@/components/basic/Touch';
import type { ImageUrlItem } from '@/components/image/captions';
import { ImageView } from '@/components/image/ImageView';
import { PlaceholderImage } from '@/components/image/PlaceholderImage';
import { Thumbnail } from '@/components/image/Thumbnail';

/** The pictures of a record: one as wide as the screen, and above it small ones to choose from. */
export function PictureBanner({ pictures }: { pictures: ImageUrlItem[] }) {
  const styles = useStyles(createStyles);
  const [chosen, setChosen] = useState(0);
  const shown = Math.min(chosen, pictures.length - 1);
  return (
    <View style={styles.banner}>
      <ImageView
        url={pictures}
        showIndex={shown}
        placeholder={
          <View style={styles.placeholder}>
            <PlaceholderImage size={100} />
          </View>
        }
        style={styles.picture}
      />
      {pictures.length > 1 && (
        <View style={styles.strip}>
          {pictures.map((picture, at) => (
            <Touch
              // biome-ignore lint/suspicious/noArrayIndexKey: a record may hold one picture twice
              key={at}
              aria-label={`${at + 1} / ${pictures.length}`}
              aria-pressed={at === shown}
              onPress={() => setChosen(at)}
              style={styles.choice}
            >
              <View style={[styles.frame, at === shown && styles.chosen]}>
                <Thumbnail size={36} pictures={[picture]} disableBrowser />
              </View>
            </Touch>
          ))}
        </View>
      )}
    </View>
  );
}

const createStyles = ({ colors, radius, spacing }: AppTheme) =>
  StyleSheet.create({
    banner: { height: 200, backgroundColor: colors.bgCard },
    picture: { width: '100%', height: 200 },
    placeholder: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    strip: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: 0,
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'center',
      padding: spacing.xs,
    },
    choice: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    frame: { borderWidth: 2, borderColor: 'transparent', borderRadius: radius.md },
    chosen: { borderColor: 'white' },
  });
