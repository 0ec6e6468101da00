import { makeAutoObservable } from 'mobx';
import type { PartnerFields, PartnerStatus } from '@/api/records';
import { t } from '@/app/i18n/i18n';
import type { Navigation, Target } from '@/app/navigation/useNavigation';
import type { Editor } from '@/components/editor/Editor';
import { switchOver } from '@/components/statusList/switchOver';
import type { PartnerDraft } from './partnerDraft';

type Options<Partner> = {
  /** Whom the form was opened for; a new one is made without it. */
  partner?: Partner;
  isReadOnly: boolean;
  setStatus: (id: number, status: PartnerStatus) => Promise<unknown>;
  list: Target;
  /** Goes back, with the partner as it was saved; without one only its status has changed. */
  leave: (navigation: Navigation, saved?: Partner) => void;
};

/** The form of a supplier or a factory: at first only to be read, if it was opened so. */
export class PartnerEditor<Draft extends PartnerDraft, Partner extends PartnerFields> {
  isReadOnly: boolean;

  constructor(
    readonly editor: Editor<Draft, Partner, Partner>,
    private readonly options: Options<Partner>,
  ) {
    const { partner, isReadOnly } = options;
    this.isReadOnly = !!partner && isReadOnly;
    if (partner) editor.goOnWith(partner);
    makeAutoObservable<PartnerEditor<Draft, Partner>, 'options'>(this, { editor: false, options: false });
  }

  get isDisabled() {
    return this.editor.saved?.status === 'INACTIVE';
  }

  edit() {
    this.isReadOnly = false;
  }

  save(navigation: Navigation) {
    const { list, leave } = this.options;
    return this.editor.save({
      success: t('common.saveSuccess'),
      seconds: 1.5,
      failed: t('common.saveFailedRetry'),
      failure: 'toast',
      // What changes a partner can be sent twice without harm, what adds one cannot.
      lookAt: this.editor.saved ? undefined : list,
      leave: { navigation, to: saved => leave(navigation, saved) },
    });
  }

  /** Disables the partner or enables it again. What else was typed is not sent, and keeps the form open. */
  switchOver(navigation: Navigation) {
    const { setStatus, leave } = this.options;
    const { editor } = this;
    const { id } = editor.saved as Partner;
    const disables = !this.isDisabled;
    const status = disables ? 'INACTIVE' : 'ACTIVE';
    return editor.submit.run(() => setStatus(id, status), {
      ...switchOver(editor.draft.name, disables),
      // Covers the form: what is typed meanwhile would be lost on the way to the list.
      busy: t('common.loading'),
      onSuccess: () => editor.record.change({ status } as Partial<Partner>),
      leave: editor.isTouched ? undefined : { navigation, to: () => leave(navigation) },
    });
  }
}

/** For views of what suppliers and factories have in common. */
// biome-ignore lint/suspicious/noExplicitAny: they ask nothing of the rest
export type AnyPartnerEditor = PartnerEditor<any, any>;
