import { makeAutoObservable } from 'mobx';
import { ProductCenterApi } from '@/api/ProductCenterApi';
import type { StyleAxisItem, StyleDetail } from '@/api/Style';
import { t } from '@/app/i18n/i18n';
import type { Navigation, ParamsOf } from '@/app/navigation/useNavigation';
import { injectable, Opened } from '@/app/storeContainer';
import { Editor } from '@/components/editor/Editor';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { confirmDiscard } from '@/components/message/confirm';
import {
  changedStyleOf,
  createEmptyForm,
  formAxis,
  listedToday,
  newStyleOf,
  projectDetailToForm,
  type StyleEditForm,
  validate,
} from './styleDraft';
import { stepsInOrder } from './styleFacts';

export type StyleTab = 'info' | 'bom' | 'process' | 'spec' | 'related';

@injectable()
export class StyleDetailScreenStore {
  isEditing: boolean;
  tab: StyleTab = 'info';
  readonly editor = new Editor<StyleEditForm, StyleDetail, StyleDetail>({
    start: createEmptyForm,
    read: id => this.api.getDresStyleById(id),
    draftOf: projectDetailToForm,
    check: (form, saved) => validate(saved ? form : { ...form, ...listedToday(form) }, saved),
    send: (form, saved) =>
      saved
        ? this.api.saveDresStyle(saved.id, changedStyleOf(form, saved))
        : this.api.createDresStyle(newStyleOf(form)),
  });
  readonly processRoute = new LoadedRecord(async id =>
    stepsInOrder((await this.api.getDresStyleProcessRoute(id))?.items),
  );

  constructor(
    private readonly api: ProductCenterApi,
    { params }: Opened<ParamsOf<'StyleDetail'>>,
  ) {
    this.isEditing = params.mode === 'create';
    makeAutoObservable<StyleDetailScreenStore, 'api'>(this, {
      editor: false,
      processRoute: false,
      api: false,
    });
  }

  /** The day and the year of the style; while a new one has none of its own, those of today. */
  get listed() {
    const { draft, saved } = this.editor;
    return saved ? draft : listedToday(draft);
  }

  show(tab: StyleTab) {
    this.tab = tab;
  }

  enterEdit() {
    this.isEditing = true;
  }

  /** Back to the style as it is; asks first if something would be lost. */
  async cancelEdit() {
    if (this.editor.isTouched && !(await confirmDiscard())) return;
    this.showRecord();
  }

  /** Takes what was chosen in the picker. What the style has been saved with stays in any case. */
  setAxis(field: 'colorList' | 'sizeList', chosen: readonly StyleAxisItem[]) {
    const { saved } = this.editor;
    const kept = (field === 'colorList' ? saved?.colorItems : saved?.sizeItems) ?? [];
    const added = chosen.filter(({ sid }) => !kept.some(item => item.sid === sid));
    this.editor.set({ [field]: formAxis([...kept, ...added]) });
  }

  save(navigation: Navigation) {
    const { editor } = this;
    if (editor.saved)
      return editor.save({
        success: t('common.saveSuccess'),
        failed: t('common.saveFailed'),
        failure: 'toast',
        // Whoever is choosing colours when it turns out to be stored finds his form as he left it.
        leave: { navigation, to: style => this.showRecord(style) },
      });
    return editor.save({
      success: t('styleDetail.messages.createSuccess'),
      failed: t('common.createFailed'),
      failure: 'toast',
      lookAt: ['StyleList'],
      leave: { navigation, to: () => navigation.returnTo('StyleList') },
    });
  }

  private showRecord(style = this.editor.saved) {
    if (style) this.editor.goOnWith(style);
    this.isEditing = false;
  }
}
