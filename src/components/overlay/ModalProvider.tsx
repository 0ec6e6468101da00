import { observer } from 'mobx-react-lite';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { ToastView } from '@/components/page/ToastView';
import { strayTapGuard } from '@/platform/strayTaps';
import { LayerView } from './LayerView';
import { layers } from './Modal';

/** Holds the screens and draws every layer and the toast above them; mounted once, in the root. */
export const ModalProvider = observer(({ children }: PropsWithChildren) => {
  const isCovered = layers.some(layer => layer.isInSight);
  return (
    <View style={styles.fill} {...strayTapGuard}>
      <View style={styles.fill} aria-hidden={isCovered} {...{ inert: isCovered }}>
        {children}
      </View>
      {layers.map(layer => (
        <LayerView key={layer.id} layer={layer} />
      ))}
      <ToastView />
    </View>
  );
});

const styles = StyleSheet.create({ fill: { flex: 1 } });
