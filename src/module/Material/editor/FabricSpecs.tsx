import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { Card } from '@/components/basic/Card';
import { ChoiceRow } from '@/components/form/ChoiceRow';
import { FieldRow } from '@/components/form/FieldRow';
import { NumberRow } from '@/components/form/NumberRow';
import { TextRow } from '@/components/form/TextRow';
import { useWords } from '@/components/values/useEnumOptions';
import type { FabricEditorScreenStore } from './FabricEditorScreenStore';
import { isYarn } from './fabricDraft';
import { UnitRows } from './UnitRows';

/** The units and measures of a fabric. */
export const FabricSpecs = observer(({ store }: { store: FabricEditorScreenStore }) => {
  const { t } = useI18n();
  const { form } = store;
  const { editor } = form;
  const { draft } = editor;
  useWords(store.categoryWords);
  return (
    <Card title={t('fabricEditor.step2')}>
      {isYarn(draft) ? (
        <FieldRow label={t('terms.unit')} value={form.unitName(draft.unit)} />
      ) : (
        <UnitRows
          form={form}
          automaticRate={store.rateFor(draft)}
          help={{
            title: t('fabricEditor.field.conversionRateHelpTitle'),
            text: t('fabricEditor.field.conversionRateHelp'),
          }}
        />
      )}
      <TextRow
        form={editor}
        field="width"
        label={`${t('fabricEditor.field.width')}(${t('fabricEditor.field.widthUnitCm')})`}
        placeholder={t('fabricEditor.field.widthPlaceholder')}
        keyboardType="decimal-pad"
      />
      <NumberRow
        form={editor}
        field="specification"
        label={`${t('fabricEditor.field.gramWeight')}(g/m²)`}
        placeholder="0"
      />
      {!isYarn(draft) && (
        <NumberRow
          form={editor}
          field="rollLength"
          label={`${t('fabricEditor.field.rollLength')}(m)`}
          placeholder="0"
        />
      )}
      {(['shrinkageRate', 'crossShrinkRate', 'verticalShrinkRate'] as const).map(field => (
        <NumberRow
          key={field}
          form={editor}
          field={field}
          label={`${t(`fabricEditor.field.${field}`)}(%)`}
          placeholder="0"
        />
      ))}
      <LossRows store={store} />
    </Card>
  );
});

/** What is lost at the ends of a roll: an amount, with the tube it is wound on, or a part. */
const LossRows = observer(({ store }: { store: FabricEditorScreenStore }) => {
  const { t } = useI18n();
  const { editor } = store.form;
  const isFixed = editor.draft.emptyLossType === 'fixed';
  return (
    <>
      <ChoiceRow
        form={editor}
        field="emptyLossType"
        label={t('fabricEditor.field.emptyLossType')}
        options={[
          { value: 'fixed', label: t('fabricEditor.field.emptyLossFixed') },
          { value: 'rate', label: t('fabricEditor.field.emptyLossRate') },
        ]}
      />
      <NumberRow
        form={editor}
        field="emptyLossValue"
        label={t(`fabricEditor.field.emptyLossValue${isFixed ? '' : 'Rate'}`)}
        placeholder={t(`fabricEditor.field.emptyLossValuePlaceholder${isFixed ? 'Fixed' : 'Rate'}`)}
        isLast={!isFixed}
      />
      {isFixed && (
        <>
          <NumberRow
            form={editor}
            field="paperTube"
            label={t('fabricEditor.field.paperTube')}
            placeholder={t('fabricEditor.field.paperTubePlaceholder')}
          />
          <NumberRow
            form={editor}
            field="tubeWeight"
            label={t('fabricEditor.field.tubeWeight')}
            placeholder={t('fabricEditor.field.tubeWeightPlaceholder')}
            isLast
          />
        </>
      )}
    </>
  );
});
