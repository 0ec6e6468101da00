import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { today } from '@/components/date/day';
import { EditorPage } from '@/components/editor/EditorPage';
import { FieldRow } from '@/components/form/FieldRow';
import { RemarkRow } from '@/components/form/RemarkRow';
import { tellFailure } from '@/components/load/failure';
import { materialTypeText } from '@/components/material/materialKind';
import { PickedName } from '@/components/picker/PickedName';
import { showPickerModal } from '@/components/picker/showPickerModal';
import { StocktakingPlanCreateStore } from './StocktakingPlanCreateStore';

const StocktakingPlanCreate = observer(() => {
  const store = useLocalStore<StocktakingPlanCreateStore>();
  const navigation = useNavigation();
  const { t } = useI18n();
  const { editor } = store;
  const { warehouse } = editor.draft;
  const isBusy = editor.submit.isRunning();

  useEffect(() => {
    store.loadWarehouses().catch(error => tellFailure(error, 'toast', '加载仓库失败'));
  }, [store]);
  const pickWarehouse = () =>
    showPickerModal({
      title: t('stocktaking.common.warehouseSelect'),
      searchPlaceholder: t('stocktaking.common.warehouseSearchPlaceholder'),
      emptyText: t('stocktaking.common.empty'),
      fetchPage: query => store.findWarehouses(query),
      renderItem: ({ item }) => (
        <PickedName
          name={item.name}
          code={materialTypeText(item.type, t)}
          isChosen={item.id === warehouse?.id}
        />
      ),
      onSelect: picked => editor.set({ warehouse: picked }),
    });

  return (
    <EditorPage
      title={t('stocktaking.plan.create.title')}
      form={editor}
      footer={
        <ActionBar>
          <Button
            label={t(isBusy ? 'stocktaking.plan.create.saving' : 'stocktaking.plan.create.save')}
            disabled={isBusy || !warehouse}
            onPress={() => store.save(navigation)}
          />
        </ActionBar>
      }
    >
      <Card title={t('stocktaking.plan.detail.sectionMain')}>
        <FieldRow
          label={t('stocktaking.plan.create.warehouse')}
          required
          value={warehouse?.name}
          placeholder={t('stocktaking.common.warehouseSelect')}
          onPress={pickWarehouse}
        />
        <FieldRow
          label={t('stocktaking.plan.create.materialType')}
          value={materialTypeText(warehouse?.type, t)}
          placeholder={t('stocktaking.plan.create.materialTypePlaceholder')}
        />
        <FieldRow label={t('stocktaking.plan.create.bizDate')} value={today()} />
        <RemarkRow
          form={editor}
          label={t('stocktaking.common.remark')}
          placeholder={t('stocktaking.common.remarkPlaceholder')}
          maxLength={500}
        />
      </Card>
    </EditorPage>
  );
});

export const StocktakingPlanCreateScreen = withLocalStore(StocktakingPlanCreate, StocktakingPlanCreateStore);
