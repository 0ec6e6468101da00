import { observer } from 'mobx-react-lite';
import { memo, useDeferredValue } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { MaterialType } from '@/api/records';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { Missing } from '@/components/load/Loaded';
import { useShown } from '@/components/load/useShown';
import { MaterialLine } from '@/components/material/MaterialLine';
import { NumberCell } from '@/components/material/NumberCell';
import { showMaterialSkuMultiPicker } from '@/components/picker/showMaterialSkuMultiPicker';
import { formatQty } from '@/components/quantity';
import type { ConsignedMaterial } from './consignedMaterials';
import type { NewOutsourceOrderStore } from './NewOutsourceOrderStore';

/** The materials that are bought for the factory together with the order. */
export const MaterialsCard = observer(({ productionOrderId }: { productionOrderId: number }) => {
  const store = useLocalStore<NewOutsourceOrderStore>();
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { bill } = store;
  useShown(bill, productionOrderId);
  // They follow the pieces that are being typed; the keystroke itself shows first.
  const materials = useDeferredValue(store.materials);
  const add = (kind: MaterialType) =>
    showMaterialSkuMultiPicker({ kind, onConfirm: picked => store.addMaterials(picked) });
  return (
    <Card title={t('outsourceOrder.create.materialsTitle')}>
      <Text style={styles.tip}>{t('outsourceOrder.create.materialsTip')}</Text>
      <View style={styles.buttons}>
        <Button
          kind="secondary"
          label={t('outsourceOrder.create.addFabric')}
          onPress={() => add('FABRIC')}
          style={styles.button}
        />
        <Button
          kind="secondary"
          label={t('outsourceOrder.create.addAccessory')}
          onPress={() => add('ACCESSORY')}
          style={styles.button}
        />
      </View>
      {!bill.value && <Missing record={bill} />}
      {!!bill.value && !materials.length && (
        <Text style={styles.empty}>{t('outsourceOrder.create.materialsEmpty')}</Text>
      )}
      <Materials materials={materials} store={store} />
    </Card>
  );
});

type Props = { materials: readonly ConsignedMaterial[]; store: NewOutsourceOrderStore };

const Materials = memo(({ materials, store }: Props) =>
  materials.map((material, at) => (
    <Material key={material.key} material={material} store={store} isLast={at === materials.length - 1} />
  )),
);

type MaterialProps = { material: ConsignedMaterial; store: NewOutsourceOrderStore; isLast: boolean };

function Material({ material, store, isLast }: MaterialProps) {
  const { t } = useI18n();
  const { materialName, label, unitName, quantity, neededQty, isTicked, isManual } = material;
  const name = [materialName || '-', isManual && t('outsourceOrder.create.materialManualTag')];
  const needed = t('outsourceOrder.create.materialTheoretical', {
    n: neededQty ? formatQty(neededQty) : '-',
  });
  return (
    <MaterialLine
      line={{ materialName: name.filter(Boolean).join(' · '), colorName: label }}
      note={[needed, unitName].filter(Boolean).join(' · ')}
      input={
        <NumberCell
          label={`${materialName} ${label}`}
          value={quantity}
          disabled={!isTicked}
          onChange={(_, entered) => store.setQuantity(material, entered)}
        />
      }
      isTicked={isTicked}
      onTick={() => store.tick(material)}
      onRemove={() => store.remove(material)}
      isLast={isLast}
    />
  );
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    tip: { ...text.sm, paddingHorizontal: spacing.base, paddingTop: spacing.md, color: colors.textSecondary },
    buttons: { flexDirection: 'row', gap: spacing.sm, padding: spacing.base, paddingBottom: spacing.xs },
    button: { flex: 1 },
    empty: { ...text.md, padding: spacing.xl, textAlign: 'center', color: colors.textTertiary },
  });
