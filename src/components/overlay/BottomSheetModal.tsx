import { runInAction } from 'mobx';
import { type PropsWithChildren, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { Layer, type ModalOptions } from './Modal';

type Props = PropsWithChildren<{
  open: boolean;
  /** The user wishes to close the sheet; the owner then sets `open` to false. */
  onClose: () => void;
  sheetStyle?: StyleProp<ViewStyle>;
  closeOnBackdropPress?: boolean;
  /** Hides the sheet without losing what is in it. */
  temporarilyHidden?: boolean;
}>;

/**
 * A bottom sheet that its owner opens and closes. Its children are drawn on the overlay host: they see
 * the owner's values, but none of the contexts around the owner.
 */
export function BottomSheetModal({
  open,
  onClose,
  sheetStyle,
  closeOnBackdropPress = true,
  temporarilyHidden = false,
  children,
}: Props) {
  const maxHeight = useWindowDimensions().height * 0.85;
  const content = <View style={[styles.sheet, { maxHeight }, sheetStyle]}>{children}</View>;
  const options: ModalOptions = {
    animation: true,
    animationIn: 'slideInUp',
    animationOutTiming: 220,
    containerStyle: styles.place,
    maskClosable: closeOnBackdropPress,
    onDismiss: onClose,
    isHidden: temporarilyHidden,
  };
  const [layer] = useState(() => new Layer(content, options));

  useEffect(() => {
    runInAction(() => Object.assign(layer, { content, options }));
  });
  useEffect(() => {
    if (open) layer.show();
    else layer.hide();
  }, [layer, open]);
  useEffect(() => () => layer.remove(), [layer]);
  return null;
}

const styles = StyleSheet.create({
  place: { justifyContent: 'flex-end', alignItems: 'stretch' },
  sheet: {
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: '#ffffff',
    overflow: 'hidden',
  },
});
