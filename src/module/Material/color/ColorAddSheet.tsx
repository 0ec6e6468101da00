import { makeAutoObservable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { t } from '@/app/i18n/i18n';
import { isSame } from '@/app/isSame';
import { CardButton } from '@/components/basic/CardButton';
import { NumberRow } from '@/components/form/NumberRow';
import { TextRow } from '@/components/form/TextRow';
import { ConfirmSheet } from '@/components/overlay/ConfirmSheet';
import { useLayer } from '@/components/overlay/Modal';
import { showSheet } from '@/components/overlay/Sheet';
import { wrongAmount } from '../editor/materialDraft';
import { ColorValueRow } from './ColorValueRow';
import { Palette } from './Palette';
import { isHex, UNKNOWN_COLOR } from './swatches';

export type ColorFields = { colorCode: string; colorName: string; colorHex: string; price: string };

type Options = {
  /** The colour to change; a new one without it. */
  color?: ColorFields;
  /** Codes that other colours have. */
  taken: string[];
  onConfirm: (color: ColorFields) => void;
};

/** One colour while it is described. */
class ColorForm {
  draft: ColorFields;
  errors: { [field in keyof ColorFields]?: string } = {};

  constructor(private readonly options: Options) {
    this.draft = this.start;
    makeAutoObservable<ColorForm, 'options'>(this, { options: false });
  }

  private get start(): ColorFields {
    const { colorCode = '', colorName = '', colorHex = '', price = '' } = this.options.color ?? {};
    return { colorCode, colorName, colorHex, price };
  }

  get isTouched() {
    return !isSame(this.draft, this.start);
  }

  setHex(hex: string) {
    this.draft.colorHex = hex;
    delete this.errors.colorHex;
  }

  /** For a fabric in one colour only. */
  fillDefault() {
    const { draft } = this;
    if (!draft.colorCode.trim()) draft.colorCode = isHex(draft.colorHex) ? draft.colorHex : UNKNOWN_COLOR;
    if (!draft.colorName.trim()) draft.colorName = t('fabricEditor.color.defaultColorName');
    this.errors = {};
  }

  /** Hands the colour over, unless something is wrong with it. */
  confirm() {
    const { draft, options } = this;
    const [colorCode, colorName, colorHex] = [draft.colorCode, draft.colorName, draft.colorHex].map(text =>
      text.trim(),
    );
    const isKnownHex = !colorHex || isHex(colorHex) || colorHex === this.start.colorHex.trim();
    const wrongPrice = wrongAmount(draft.price, t('terms.price'));
    this.errors = {
      ...(options.taken.includes(colorCode) && { colorCode: t('fabricEditor.validate.colorCodeDuplicate') }),
      ...(!colorCode && { colorCode: t('fabricEditor.validate.colorCodeRequired') }),
      ...(wrongPrice && { price: wrongPrice }),
      ...(!isKnownHex && { colorHex: t('fabricEditor.validate.colorHexFormat') }),
    };
    const isRight = !Object.keys(this.errors).length;
    if (isRight) options.onConfirm({ colorCode, colorName, colorHex, price: draft.price });
    return isRight;
  }
}

/** Takes the code, name, price and look of one colour. */
export function showColorAddSheet(options: Options) {
  const form = new ColorForm(options);
  showSheet(<ColorAddSheet form={form} isNew={!options.color} />, {
    maskClosable: false,
    form,
  });
}

const ColorAddSheet = observer(({ form, isNew }: { form: ColorForm; isNew: boolean }) => {
  const { t } = useI18n();
  const { hide } = useLayer();
  const { draft, errors } = form;
  return (
    <ConfirmSheet
      title={t(`fabricEditor.color.${isNew ? 'addColor' : 'editColor'}`)}
      onConfirm={() => form.confirm() && hide()}
    >
      <ScrollView keyboardShouldPersistTaps="handled">
        <TextRow
          form={form}
          field="colorCode"
          label={t('fabricEditor.color.colorCode')}
          placeholder={t('fabricEditor.color.codePlaceholder')}
          required
        />
        <TextRow
          form={form}
          field="colorName"
          label={t('fabricEditor.color.colorName')}
          placeholder={t('fabricEditor.color.namePlaceholder')}
        />
        <NumberRow form={form} field="price" label={`${t('terms.price')} ¥`} placeholder="0" />
        <ColorValueRow value={draft.colorHex} onChange={hex => form.setHex(hex)} errorText={errors.colorHex}>
          {!(draft.colorCode && draft.colorName) && (
            <CardButton label={t('fabricEditor.color.defaultColorName')} onPress={() => form.fillDefault()} />
          )}
        </ColorValueRow>
        <Palette
          value={draft.colorHex}
          onPick={hex => form.setHex(hex)}
          onHue={shades => form.setHex(shades[12] ?? shades[0])}
        />
      </ScrollView>
    </ConfirmSheet>
  );
});
