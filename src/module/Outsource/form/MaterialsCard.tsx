import { compareStructural, computed } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { MaterialType } from '@/api/records';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { Missing } from '@/components/load/Loaded';
import { MaterialLine } from '@/components/material/MaterialLine';
import { NumberCell } from '@/components/material/NumberCell';
import { showMaterialSkuMultiPicker } from '@/components/picker/showMaterialSkuMultiPicker';
import { formatQty } from '@/components/values/quantity';
import type { NewOutsourceOrderStore } from './NewOutsourceOrderStore';

/** The materials that are bought for the factory together with the order. */
export const MaterialsCard = observer(() => {
  const store = useLocalStore<NewOutsourceOrderStore>();
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { bill, materialKeys } = store;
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
      {!!bill.value && !materialKeys.length && (
        <Text style={styles.empty}>{t('outsourceOrder.create.materialsEmpty')}</Text>
      )}
      {materialKeys.map(key => (
        <Material key={key} materialKey={key} isLast={key === materialKeys.at(-1)} />
      ))}
    </Card>
  );
});

/** One of them. It redraws only when it changes itself, not with every piece that is typed. */
const Material = observer(({ materialKey, isLast }: { materialKey: string; isLast: boolean }) => {
  const store = useLocalStore<NewOutsourceOrderStore>();
  const [current] = useState(() =>
    computed(() => store.materials.find(({ key }) => key === materialKey), { equals: compareStructural }),
  );
  const material = current.get();
  const { t } = useI18n();
  if (!material) return null;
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
});

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    tip: { ...text.sm, paddingHorizontal: spacing.base, paddingTop: spacing.md, color: colors.textSecondary },
    buttons: { flexDirection: 'row', gap: spacing.sm, padding: spacing.base, paddingBottom: spacing.xs },
    button: { flex: 1 },
    empty: { ...text.md, padding: spacing.xl, textAlign: 'center', color: colors.textTertiary },
  });
