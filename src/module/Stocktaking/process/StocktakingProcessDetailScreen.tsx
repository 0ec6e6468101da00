import { observer } from 'mobx-react-lite';
import { ProcessStatus, StocktakingApi, type StocktakingProcessDetailVO } from '@/api/StocktakingApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { t } from '@/app/i18n/i18n';
import { useParams } from '@/app/navigation/useNavigation';
import { injectable, useLocalStore, withLocalStore } from '@/app/storeContainer';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { LabelValue } from '@/components/basic/LabelValue';
import { StatusTag } from '@/components/basic/StatusTag';
import { formatDateOnly, formatDateTime } from '@/components/date/format';
import { askForValue } from '@/components/form/askForValue';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { RecordPage } from '@/components/record/RecordPage';
import { DocumentHead } from '../DocumentHead';
import { PlanLink } from '../PlanLink';
import { scopeText } from '../scopeText';

@injectable()
class StocktakingProcessDetailStore {
  readonly process = new LoadedRecord(id => this.api.getProcessDetail(id));

  constructor(private readonly api: StocktakingApi) {}

  askToRevoke(id: number) {
    askForValue({
      title: t('stocktaking.process.confirm.revokeTitle'),
      message: t('stocktaking.process.confirm.revokeMessage'),
      label: t('stocktaking.process.confirm.revokeReason'),
      placeholder: t('stocktaking.process.confirm.revokeReasonPlaceholder'),
      kind: 'lines',
      maxLength: 200,
      required: t('stocktaking.process.confirm.revokeReasonRequired'),
      isDangerous: true,
      send: revokeReason => this.revoke(revokeReason),
      isDone: async () => (await this.api.getProcessDetail(id)).status === ProcessStatus.REVOKED,
      success: t('common.saveSuccess'),
      failed: t('common.failed'),
      failure: 'toast',
    });
  }

  private async revoke(revokeReason: string) {
    // After a refusal it has been read again: the next try carries the version of now.
    const { id, ver } = this.process.value as StocktakingProcessDetailVO;
    await this.api.revokeProcess(id, { ver, revokeReason });
    this.process.change({ status: ProcessStatus.REVOKED, revokeReason });
  }
}

const StocktakingProcessDetail = observer(() => {
  const store = useLocalStore<StocktakingProcessDetailStore>();
  const { id } = useParams<'StocktakingProcessDetail'>();
  const { t } = useI18n();
  return (
    <RecordPage
      title={t('stocktaking.process.detail.title')}
      record={store.process}
      id={id}
      footer={({ status }) =>
        status === ProcessStatus.EFFECTIVE && (
          <ActionBar>
            <Button
              kind="dangerOutline"
              label={t('stocktaking.process.action.revoke')}
              onPress={() => store.askToRevoke(id)}
            />
          </ActionBar>
        )
      }
    >
      {process => (
        <DocumentHead
          kind="process"
          document={process}
          tag={<StatusTag tone="neutral" label={scopeText(process.processScope, t)} />}
        >
          <PlanLink planId={process.planId} planCode={process.planCode} />
          <LabelValue label={t('stocktaking.process.field.warehouseName')} value={process.warehouseName} />
          <LabelValue
            label={t('stocktaking.process.field.bizDate')}
            value={formatDateOnly(process.bizDate)}
          />
          <LabelValue
            label={t('stocktaking.process.field.executedAt')}
            value={formatDateTime(process.executedAt)}
          />
          <LabelValue label={t('stocktaking.process.field.remark')} value={process.remark} />
          {process.status === ProcessStatus.REVOKED && (
            <>
              <LabelValue
                label={t('stocktaking.process.detail.revokeAt')}
                value={formatDateTime(process.revokeAt)}
              />
              <LabelValue label={t('stocktaking.process.detail.revokeBy')} value={process.revokeBy} />
              <LabelValue label={t('stocktaking.process.detail.revokeReason')} value={process.revokeReason} />
            </>
          )}
        </DocumentHead>
      )}
    </RecordPage>
  );
});

export const StocktakingProcessDetailScreen = withLocalStore(
  StocktakingProcessDetail,
  StocktakingProcessDetailStore,
);
