import { useLayoutEffect, useRef, useState } from 'react';
import {
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { t } from '@/app/i18n/i18n';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Touch } from '@/components/basic/Touch';
import { Modal, useLayer } from '@/components/overlay/Modal';
import { showActionSheetWithOptions } from '@/components/overlay/showActionSheetWithOptions';
import { Zoomable } from '@/platform/zoomable';
import type { ImageUrlItem } from './captions';
import { Picture } from './Picture';
import { PlaceholderImage } from './PlaceholderImage';
import { saveImageAndTell } from './saveImageToAlbum';

const filled = (urls: (string | undefined)[]) => urls.filter(url => url !== undefined);
const large = ({ uri, uris, org, orgs }: ImageUrlItem) => filled(orgs ?? (org ? [org] : (uris ?? [uri])));
const small = ({ uri, uris, org, orgs }: ImageUrlItem) => filled(uris ?? (uri ? [uri] : (orgs ?? [org])));

/** Shows a record's pictures in full size, above everything else. */
export const showImageBrowser = (items: ImageUrlItem[], initialIndex = 0) =>
  Modal.show(<ImageBrowser items={items} initialIndex={initialIndex} />, {
    animation: true,
    animationInTiming: 220,
    animationOutTiming: 200,
    // A second tap while its code was on its way opens no second one.
    unique: true,
    modalType: 'pictures',
    label: t('picture'),
  });

function ImageBrowser({ items, initialIndex }: { items: ImageUrlItem[]; initialIndex: number }) {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { hide } = useLayer();
  const { width, height } = useWindowDimensions();
  const { top, bottom, right } = useSafeAreaInsets();
  const [page, setPage] = useState(initialIndex);
  const [isZoomed, setZoomed] = useState(false);
  const pager = useRef<ScrollViewInstance>(null);

  const turnTo = (next: number, animated = true) => pager.current?.scrollTo({ x: next * width, animated });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page in view stays when the window turns
  useLayoutEffect(() => turnTo(page, false), [width]);

  const save = () => saveImageAndTell(large(items[page])[0]);
  const offerToSave = () =>
    showActionSheetWithOptions(
      { options: [t('imageBrowser.saveToLocal')], cancelText: t('common.cancel') },
      save,
    );

  const numberOf = (position: number) => `${position + 1} / ${items.length}`;
  const turn = (to: number, sign: string) => (
    <Touch aria-label={numberOf(to)} disabled={!items[to]} onPress={() => turnTo(to)} style={styles.button}>
      <Text style={[styles.text, !items[to] && styles.faint]}>{sign}</Text>
    </Touch>
  );

  return (
    <View style={[styles.browser, { width, height }]}>
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        scrollEnabled={!isZoomed}
        showsHorizontalScrollIndicator={false}
        contentOffset={{ x: initialIndex * width, y: 0 }}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / width))}
      >
        {items.map((item, position) => (
          <Zoomable
            // biome-ignore lint/suspicious/noArrayIndexKey: a record may hold one picture twice
            key={position}
            width={width}
            height={height}
            onTap={hide}
            onLongPress={offerToSave}
            onSwipeDown={hide}
            onZoom={setZoomed}
          >
            {Math.abs(position - page) < 2 && (
              <>
                <Picture sources={small(item)} fit="contain" style={{ width, height }} />
                <View style={StyleSheet.absoluteFill}>
                  <Picture
                    sources={[...large(item), ...small(item)]}
                    fit="contain"
                    style={{ width, height }}
                    fallback={
                      <View style={[styles.missing, { width, height }]}>
                        <PlaceholderImage />
                      </View>
                    }
                  />
                </View>
              </>
            )}
          </Zoomable>
        ))}
      </ScrollView>
      {items.length > 1 && (
        <View style={[styles.pages, { top }]}>
          {turn(page - 1, '‹')}
          <Text style={styles.text}>{numberOf(page)}</Text>
          {turn(page + 1, '›')}
        </View>
      )}
      <Touch
        aria-label={t('common.close')}
        onPress={hide}
        style={[styles.button, styles.close, { top, right }]}
      >
        <Text style={[styles.text, styles.cross]}>×</Text>
      </Touch>
      <Touch onPress={save} style={[styles.button, styles.save, { bottom: bottom + 16 }]}>
        <Text style={styles.text}>{t('imageBrowser.saveToLocal')}</Text>
      </Touch>
    </View>
  );
}

const createStyles = ({ colors, fonts, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    browser: { backgroundColor: colors.bgOverlay },
    missing: { alignItems: 'center', justifyContent: 'center' },
    pages: {
      position: 'absolute',
      alignSelf: 'center',
      flexDirection: 'row',
      alignItems: 'center',
      borderRadius: radius.full,
      backgroundColor: colors.bgOverlay,
    },
    button: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    text: { ...text.md, color: 'white' },
    faint: { opacity: 0.3 },
    cross: { fontSize: fonts.xxl },
    close: {
      position: 'absolute',
      marginRight: spacing.md,
      borderRadius: radius.full,
      backgroundColor: colors.bgOverlay,
    },
    save: {
      position: 'absolute',
      alignSelf: 'center',
      paddingHorizontal: spacing.base,
      borderRadius: radius.full,
      backgroundColor: colors.bgOverlay,
    },
  });
