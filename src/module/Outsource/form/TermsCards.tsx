import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { Card } from '@/components/basic/Card';
import { DEFAULT_DATE_FORMAT } from '@/components/date/format';
import type { Editor } from '@/components/editor/Editor';
import { DayRow } from '@/components/form/DayRow';
import { FieldRow } from '@/components/form/FieldRow';
import { NumberField } from '@/components/form/NumberField';
import { RemarkRow } from '@/components/form/RemarkRow';
import { showFactoryPicker } from '@/components/picker/showFactoryPicker';
import type { OutsourceTerms } from './outsourceTerms';

type Props = {
  form: Pick<Editor<OutsourceTerms>, 'draft' | 'errors' | 'set'>;
  /** Factory and price can only be read. */
  isPaid?: boolean;
  /** Does the work unless another one is chosen. */
  proposedFactory?: string;
  /** Counts unless another day is chosen. */
  proposedDay?: string;
};

/** Who does the work, by when and for how much. */
export const TermsCards = observer(({ form, isPaid, proposedFactory, proposedDay }: Props) => {
  const { t } = useI18n();
  const { draft, errors } = form;
  const factory = draft.factoryName || proposedFactory;
  const pickFactory = () =>
    showFactoryPicker({
      processingType: 'PROCESS',
      onSelect: ({ id, name }) => form.set({ factoryId: id, factoryName: name }),
    });
  return (
    <>
      <Card title={t('terms.basicInfo')}>
        <FieldRow
          label={t('terms.factory')}
          required
          value={factory}
          placeholder={t(isPaid ? 'outsourceOrder.form.fieldLocked' : 'common.pleaseSelect')}
          errorText={proposedFactory ? undefined : errors.factoryId}
          onPress={isPaid ? undefined : pickFactory}
        />
        <DayRow
          form={form}
          field="orderDate"
          label={t('terms.orderDate')}
          defaultDay={proposedDay}
          placeholder={t('common.pleaseSelect')}
          format={DEFAULT_DATE_FORMAT}
          required
        />
        <DayRow
          form={form}
          field="planDeliveryDate"
          label={t('terms.planDeliveryDate')}
          placeholder={t('common.pleaseSelect')}
          format={DEFAULT_DATE_FORMAT}
        />
        <FieldRow
          label={t('outsourceOrder.create.unitPrice')}
          value={isPaid ? draft.unitPrice : undefined}
          errorText={errors.unitPrice}
          isLast
        >
          {isPaid ? undefined : (
            <NumberField
              value={draft.unitPrice}
              placeholder={t('outsourceOrder.create.unitPricePlaceholder')}
              decimals={2}
              onChangeText={unitPrice => form.set({ unitPrice })}
            />
          )}
        </FieldRow>
      </Card>
      <Card>
        <RemarkRow
          form={form}
          label={t('terms.remark')}
          placeholder={t('common.placeholder.input', { field: t('terms.remark') })}
        />
      </Card>
    </>
  );
});
