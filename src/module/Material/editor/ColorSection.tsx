import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useTheme } from '@/app/theme/useTheme';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { EmptyView } from '@/components/basic/EmptyView';
import { Touch } from '@/components/basic/Touch';
import { type ColorFields, showColorAddSheet } from '../color/ColorAddSheet';
import { showColorPickerSheet } from '../color/ColorPickerSheet';
import { Swatch } from '../color/Swatch';
import { isHex } from '../color/swatches';
import { SkuRow } from '../SkuRow';
import type { FabricEditorScreenStore } from './FabricEditorScreenStore';
import type { ColorLine } from './fabricDraft';
import { RemoveButton } from './RemoveButton';
import { RemovedSkus } from './RemovedSkus';

/** The colours of a fabric: each opens when it is tapped, and its swatch lets another look be chosen. */
export const ColorSection = observer(({ store }: { store: FabricEditorScreenStore }) => {
  const { t } = useI18n();
  const { border } = useTheme().colors;
  const { form } = store;
  const { draft, errors } = form.editor;
  const active = draft.skus.filter(({ isDisabled }) => !isDisabled);
  const swatch = ({ colorHex }: ColorLine) => (
    <Swatch size={32} color={isHex(colorHex) ? colorHex : border} />
  );
  const describe = (color: ColorLine) => ({ title: color.colorCode || '—', text: color.colorName });

  const open = (color?: ColorLine) =>
    showColorAddSheet({
      color,
      taken: active.filter(({ key }) => key !== color?.key).map(({ colorCode }) => colorCode),
      onConfirm: (fields: ColorFields) => (color ? form.changeSku(color, fields) : store.addColor(fields)),
    });
  return (
    <>
      <Card title={t('fabricEditor.step3')} titleExtra={`已添加 ${active.length} 个色号`}>
        {active.map(color => (
          <SkuRow
            key={color.key}
            {...describe(color)}
            price={color.price}
            errorText={errors.skus && !color.colorName.trim() ? errors.skus : undefined}
            swatch={
              <Touch
                aria-label={`${t('fabricEditor.color.colorHex')} ${color.colorCode}`}
                onPress={() =>
                  showColorPickerSheet({
                    initialHex: color.colorHex,
                    onConfirm: colorHex => form.changeSku(color, { colorHex }),
                  })
                }
                style={styles.swatch}
              >
                {swatch(color)}
              </Touch>
            }
            onPress={() => open(color)}
            action={<RemoveButton name={color.colorCode} onPress={() => form.removeSku(color)} />}
          />
        ))}
        {!active.length && <EmptyView title={t('fabricEditor.color.emptyHint')} />}
        <Button kind="text" label={`+ ${t('fabricEditor.color.addColor')}`} onPress={() => open()} />
      </Card>
      <RemovedSkus
        title={t('fabricEditor.color.disabledSection')}
        lines={draft.skus.filter(({ isDisabled }) => isDisabled)}
        describe={color => ({ ...describe(color), swatch: swatch(color) })}
        onEnable={color => form.enableSku(color)}
      />
    </>
  );
});

const styles = StyleSheet.create({
  swatch: { width: 44, height: 44, marginHorizontal: -6, alignItems: 'center', justifyContent: 'center' },
});
