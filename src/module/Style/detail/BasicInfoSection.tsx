import { toJS } from 'mobx';
import { observer } from 'mobx-react-lite';
import { Dict } from '@/api/CorePlatformApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { Card } from '@/components/basic/Card';
import { showDatePickerModal } from '@/components/date/showDatePickerModal';
import { FieldRow, type FieldRowProps } from '@/components/form/FieldRow';
import { TextRow } from '@/components/form/TextRow';
import { showDictPicker } from '@/components/picker/showDictPicker';
import { showYearPicker } from '@/components/picker/showYearPicker';
import { sortMatrixAxesByDisorder } from '../axisOrder';
import { showStyleClassPicker } from '../picker/showStyleClassPicker';
import { BomFacts } from './BomFacts';
import type { StyleDetailScreenStore } from './StyleDetailScreenStore';
import type { StyleEditForm } from './styleDraft';

type Props = { store: StyleDetailScreenStore };

/** What a style is, to read or to change. */
export const BasicInfoSection = observer(({ store }: Props) => {
  const { editor, listed, isEditing } = store;
  const { t } = useI18n();
  const row = { store };
  return (
    <Card title={t('terms.basicInfo')}>
      {isEditing && <NameRows {...row} />}
      <DictRow {...row} kind="brand" label={t('styleDetail.fields.brand')} />
      <PickedRow
        {...row}
        field="classid"
        label={t('terms.category')}
        value={editor.draft.className}
        onPick={() =>
          showStyleClassPicker({ onSelect: ({ id, name }) => editor.set({ classid: id, className: name }) })
        }
      />
      <PickedRow
        {...row}
        field="year"
        label={t('terms.year')}
        value={listed.year?.toString()}
        onPick={() => showYearPicker({ onSelect: year => editor.set({ year }) })}
      />
      <DictRow {...row} kind="season" label={t('terms.season')} />
      <DictRow {...row} kind="wave" label={t('styleDetail.fields.wave')} />
      <DictRow {...row} kind="unit" label={t('terms.unit')} />
      <AxisRow {...row} mode="color" label={t('terms.color')} />
      <AxisRow {...row} mode="size" label={t('terms.size')} />
      <PickedRow
        {...row}
        field="marketdate"
        label={t('styleDetail.fields.listingDate')}
        required
        value={listed.marketdate}
        placeholder={t('styleDetail.placeholders.pickDate')}
        onPick={() =>
          showDatePickerModal({
            initialValue: listed.marketdate,
            onConfirm: marketdate => editor.set({ marketdate }),
          })
        }
        isLast={isEditing}
      />
      {!isEditing && editor.saved && <BomFacts style={editor.saved} />}
    </Card>
  );
});

function NameRows({ store: { editor } }: Props) {
  const { t } = useI18n();
  // More can be typed than is saved, so that a long name is refused and not cut unseen.
  const row = (field: 'code' | 'name', label: string, maxLength: number) => (
    <TextRow form={editor} field={field} label={label} placeholder={label} maxLength={maxLength} required />
  );
  return (
    <>
      {row('code', t('terms.style'), 60)}
      {row('name', t('styleDetail.fields.name'), 120)}
    </>
  );
}

type PickedRowProps = Props &
  Pick<FieldRowProps, 'label' | 'required' | 'value' | 'placeholder' | 'isLast'> & {
    field: keyof StyleEditForm;
    onPick: () => void;
  };

const PickedRow = observer(({ store, field, placeholder, onPick, ...row }: PickedRowProps) => {
  const { editor, isEditing } = store;
  const { t } = useI18n();
  return (
    <FieldRow
      {...row}
      {...(isEditing
        ? { placeholder: placeholder ?? t('common.pleaseSelect'), onPress: onPick }
        : { required: false })}
      errorText={editor.errors[field]}
    />
  );
});

/** What is chosen from the dictionary, and the fields that hold its id and its name. */
const entries = {
  brand: { typeid: Dict.brand, field: 'brandid', name: 'brandName' },
  season: { typeid: Dict.season, field: 'season', name: 'seasonName' },
  wave: { typeid: Dict.wave, field: 'wave', name: 'waveName' },
  unit: { typeid: Dict.styleUnit, field: 'unit', name: 'unitName' },
} as const;

const DictRow = observer(({ store, kind, label }: Props & { kind: keyof typeof entries; label: string }) => {
  const { typeid, field, name } = entries[kind];
  const pick = () =>
    showDictPicker({
      typeid,
      onSelect: entry => store.editor.set({ [field]: entry.sid, [name]: entry.name }),
    });
  return (
    <PickedRow store={store} field={field} label={label} value={store.editor.draft[name]} onPick={pick} />
  );
});

const axes = {
  color: { field: 'colorList', saved: 'colorItems', result: 'selectedColorList' },
  size: { field: 'sizeList', saved: 'sizeItems', result: 'selectedSizeList' },
} as const;

const AxisRow = observer(({ store, mode, label }: Props & { mode: keyof typeof axes; label: string }) => {
  const { field, saved: savedField, result } = axes[mode];
  const { navigate } = useNavigation();
  const { saved } = store.editor;
  const chosen = sortMatrixAxesByDisorder(store.editor.draft[field]);
  const pick = () =>
    navigate('ColorSizePicker', {
      mode,
      initialItems: toJS(chosen),
      lockedSids: (saved?.[savedField] ?? []).map(({ sid }) => sid),
      returnRoute: 'StyleDetail',
      returnParamKey: result,
    });
  return (
    <PickedRow
      store={store}
      field={field}
      label={label}
      required
      value={chosen.map(({ name }) => name).join(', ')}
      onPick={pick}
    />
  );
});
