import { Dict } from '@/api/CorePlatformApi';
import type { Accessory, AccessorySku } from '@/api/Material';
import { ProductCenterApi } from '@/api/ProductCenterApi';
import { injectable } from '@/app/storeContainer';
import { dictWords } from '@/components/values/useEnumOptions';
import {
  type AccessoryDraft,
  accessoryBody,
  accessoryDraft,
  blankLine,
  checkAccessory,
  isBlank,
  nameOfSpec,
  type SpecLine,
  specLine,
  withBlank,
} from './accessoryDraft';
import { MaterialForm } from './MaterialForm';

@injectable()
export class AccessoryEditorScreenStore {
  readonly categories = dictWords(Dict.accessoryCategory);

  readonly form = new MaterialForm<AccessoryDraft, Accessory, SpecLine, AccessorySku>({
    kind: 'accessory',
    start: accessoryDraft,
    read: id => this.api.getAccessoryById(id),
    draftOf: accessoryDraft,
    lineOf: specLine,
    nameOf: nameOfSpec,
    isSame: (line, { color = '', spec = '' }) =>
      !isBlank(line) && line.color.trim() === color && line.spec.trim() === spec,
    isBlank,
    check: checkAccessory,
    send: (draft, saved) => {
      const body = accessoryBody(draft, saved);
      return saved ? this.api.updateAccessory(saved.id, body) : this.api.createAccessory(body);
    },
    units: dictWords(Dict.accessoryUnit),
    unitNames: saved => ({
      [saved?.unit ?? 0]: saved?.unitLabel,
      [saved?.conversionUnit ?? 0]: saved?.conversionUnitLabel,
      [saved?.purchaseUnit ?? 0]: saved?.purchaseUnitLabel,
    }),
  });

  constructor(private readonly api: ProductCenterApi) {}

  addSku() {
    const { editor } = this.form;
    editor.set({ skus: [...editor.draft.skus, blankLine(editor.draft.skus)] });
  }

  /** Below what is typed there is always an empty line for the next one. */
  typeSku(line: SpecLine, typed: Partial<SpecLine>) {
    const { editor } = this.form;
    this.form.changeSku(line, typed);
    editor.set({ skus: withBlank(editor.draft.skus) });
  }
}
