import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation, useResult } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { EditorPage } from '@/components/editor/EditorPage';
import { OrderBasics } from './OrderBasics';
import { OrderQuantities } from './OrderQuantities';
import { OrderSteps } from './OrderSteps';
import { ProductionOrderCreateScreenStore } from './ProductionOrderCreateScreenStore';

const ProductionOrderCreate = observer(() => {
  const store = useLocalStore<ProductionOrderCreateScreenStore>();
  const { t } = useI18n();
  const { colorSizes, editor, step } = store;
  const styleId = editor.draft.style?.id;

  useResult('ProductionOrderCreate', ['pickedStyle'], ({ pickedStyle }) => {
    if (pickedStyle) store.pickStyle(pickedStyle);
  });
  useEffect(() => {
    if (styleId) return colorSizes.open(styleId);
  }, [colorSizes, styleId]);

  return (
    <EditorPage
      title={t('productionOrder.create.title')}
      form={editor}
      onBack={step === 2 ? () => store.goBack() : undefined}
      alwaysShowBackItem
      footer={step === 1 ? <BasicsActions /> : <QuantitiesActions />}
    >
      <OrderSteps current={step} />
      {step === 1 ? <OrderBasics /> : <OrderQuantities />}
    </EditorPage>
  );
});

export const ProductionOrderCreateScreen = withLocalStore(
  ProductionOrderCreate,
  ProductionOrderCreateScreenStore,
);

const BasicsActions = observer(() => {
  const store = useLocalStore<ProductionOrderCreateScreenStore>();
  const { goBack } = useNavigation();
  const { t } = useI18n();
  return (
    <ActionBar>
      <Button kind="secondary" label={t('common.cancel')} onPress={goBack} />
      <Button
        label={t('productionOrder.create.next')}
        disabled={!store.canGoOn}
        onPress={() => store.goOn()}
      />
    </ActionBar>
  );
});

const QuantitiesActions = observer(() => {
  const store = useLocalStore<ProductionOrderCreateScreenStore>();
  const navigation = useNavigation();
  const { t } = useI18n();
  const { totalQty, editor } = store;
  const { isBusy } = editor.submit;
  return (
    <ActionBar>
      <Button kind="secondary" label={t('common.prev')} disabled={isBusy} onPress={() => store.goBack()} />
      <Button
        label={`${t('productionOrder.create.submit')} · ${totalQty} ${t('terms.itemsUnit')}`}
        disabled={isBusy || totalQty === 0}
        onPress={() => store.save(navigation)}
      />
    </ActionBar>
  );
});
