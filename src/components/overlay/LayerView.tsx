/*
 * Draws one layer: a mask over the whole screen and, above it, the content, which gets the layer
 * through context. The user's wishes to close go through `layer.dismiss()`, which may refuse or
 * ask first. Once `isLeaving` is set, mask and content move out together, and the end of the
 * content's movement takes the layer off the list, which completes a pending `hide()`.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { type HostInstance, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { t } from '@/app/i18n/i18n';
import { ErrorBoundary } from '@/components/basic/ErrorBoundary';
import { Toast } from '@/components/message/Toast';
import { onBackPress } from '@/platform/backPress';
import { useDialogFocus } from '@/platform/dialogFocus';
import { holdPage } from '@/platform/holdPage';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { type Layer, LayerProvider, layers } from './Modal';
import { Moving } from './Moving';

export const LayerView = observer(({ layer }: { layer: Layer }) => {
  const { options, isLeaving } = layer;
  const { maskClosable = true } = options;
  const containerStyle: StyleProp<ViewStyle> = options.containerStyle ?? styles.centred;
  // Only later layers that are in sight cover this one. With A, B and C where C is leaving, B
  // covers A and nothing covers B.
  const isCovered = layers.slice(layers.indexOf(layer) + 1).some(above => above.isInSight);
  const dialog = useRef<HostInstance>(null);
  useDialogFocus(dialog, layer.isInSight);
  const isTouched = !isLeaving && !!options.form?.isTouched;
  // What `holdPage` returns serves as the effect's cleanup, so the hold ends when the form is
  // untouched again, the layer starts to leave or it unmounts.
  useEffect(() => (isTouched ? holdPage() : undefined), [isTouched]);

  // Runs once when the layer is mounted, before its entrance has ended. A layer shown again while
  // leaving was never unmounted, so `onModalDidShow` is not called a second time.
  useEffect(() => {
    layer.options.onModalDidShow?.();
    // Reads the options at the time of the press, as an owner may have replaced them. The result
    // is false only for a hidden layer; one that must be answered stays open and still returns
    // true.
    return onBackPress(() => {
      layer.dismiss();
      return !layer.options.isHidden;
    });
  }, [layer]);

  // Uses `remove()`, not `dismiss()`, so content that cannot be drawn goes at once, even if it
  // must be answered or has a touched form.
  const closeFailed = () => {
    layer.remove();
    Toast.fail(t('common.loadFailed'));
  };

  // Without animation both times are 0, yet the movement still ends and calls `onLeft`, so such
  // layers are removed the same way.
  const motion = {
    isShown: !isLeaving,
    inMs: options.animation ? (options.animationInTiming ?? 300) : 0,
    outMs: options.animation ? (options.animationOutTiming ?? 300) : 0,
  };
  // A transparent container also makes the mask transparent, but a tap on it still counts. The
  // style is flattened because it may be a nested array.
  const isClear = StyleSheet.flatten(containerStyle)?.backgroundColor === 'transparent';

  return (
    // A layer on its way out still takes every touch, so that a second tap reaches neither it nor what lies below.
    <View
      style={[StyleSheet.absoluteFill, options.isHidden && styles.hidden]}
      onStartShouldSetResponderCapture={() => layer.isLeaving}
    >
      <View
        ref={dialog}
        style={styles.fill}
        role="dialog"
        aria-label={options.label}
        aria-modal
        tabIndex={-1}
        aria-hidden={isCovered}
        {...{ inert: isLeaving || isCovered }}
      >
        <KeyboardAvoidingView behavior="padding" style={[styles.fill, containerStyle]}>
          <Moving from="fadeIn" {...motion} style={StyleSheet.absoluteFill}>
            <Pressable
              style={[styles.mask, isClear && styles.clear]}
              tabIndex={-1}
              aria-hidden
              onPress={() => maskClosable && layer.dismiss()}
            />
          </Moving>
          <Moving
            from={options.animationIn ?? 'fadeIn'}
            {...motion}
            onLeft={() => {
              // Its owner may have opened it again.
              if (layer.isLeaving) layer.remove();
            }}
          >
            <LayerProvider value={layer}>
              <ErrorBoundary onFailure={closeFailed}>{layer.content}</ErrorBoundary>
            </LayerProvider>
          </Moving>
        </KeyboardAvoidingView>
      </View>
    </View>
  );
});

/**
 * `display: 'none'` keeps a hidden layer mounted, and with it the state of its content.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  hidden: { display: 'none' },
  centred: { alignItems: 'center', justifyContent: 'center' },
  mask: { flex: 1, backgroundColor: 'rgba(0,0,0,0.4)' },
  clear: { backgroundColor: 'transparent' },
});
