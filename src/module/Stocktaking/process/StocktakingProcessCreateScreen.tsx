import { observer } from 'mobx-react-lite';
import { ProcessScope } from '@/api/StocktakingApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { today } from '@/components/date/day';
import { EditorPage } from '@/components/editor/EditorPage';
import { ChoiceRow } from '@/components/form/ChoiceRow';
import { FieldRow } from '@/components/form/FieldRow';
import { RemarkRow } from '@/components/form/RemarkRow';
import { materialTypeText } from '@/components/material/materialKind';
import { scopeText } from '../scopeText';
import { StocktakingProcessCreateStore } from './StocktakingProcessCreateStore';

const StocktakingProcessCreate = observer(() => {
  const store = useLocalStore<StocktakingProcessCreateStore>();
  const { planId } = useParams<'StocktakingProcessCreate'>();
  const navigation = useNavigation();
  const { t } = useI18n();
  const { editor } = store;
  const plan = editor.saved?.plan;
  const isBusy = editor.submit.isRunning();
  return (
    <EditorPage
      title={t('stocktaking.process.create.title')}
      form={editor}
      id={planId}
      footer={
        <ActionBar>
          <Button
            label={t(isBusy ? 'stocktaking.process.create.submitting' : 'stocktaking.process.create.submit')}
            disabled={isBusy || !plan}
            onPress={() => store.execute(navigation)}
          />
        </ActionBar>
      }
    >
      <Card title={t('stocktaking.plan.detail.sectionMain')}>
        <FieldRow label={t('stocktaking.process.field.planCode')} value={plan?.code} />
        <FieldRow label={t('stocktaking.process.field.warehouseName')} value={plan?.warehouseName} />
        <FieldRow
          label={t('stocktaking.process.field.materialType')}
          value={materialTypeText(plan?.materialType, t)}
        />
        <FieldRow label={t('stocktaking.process.create.bizDate')} value={today()} isLast />
      </Card>
      <Card>
        <ChoiceRow
          form={editor}
          field="scope"
          label={t('stocktaking.process.create.scope')}
          options={[ProcessScope.FULL, ProcessScope.PARTIAL].map(value => ({
            value,
            label: scopeText(value, t),
          }))}
        />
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

export const StocktakingProcessCreateScreen = withLocalStore(
  StocktakingProcessCreate,
  StocktakingProcessCreateStore,
);
