import { makeAutoObservable } from 'mobx';
import type { PartnerFields, PartnerStatus } from '@/api/records';
import { t } from '@/app/i18n/i18n';
import type { Navigation, Target } from '@/app/navigation/useNavigation';
import type { Editor } from '@/components/editor/Editor';
import { switchOver } from '@/components/statusList/switchOver';

type Options<Draft> = {
  /** The name as it stands in the form. */
  nameOf: (draft: Draft) => string;
  setStatus: (id: number, status: PartnerStatus) => Promise<unknown>;
  list: Target;
  backToList: (navigation: Navigation) => void;
};

/** The form of a supplier or a factory: at first only to be read, if it was opened so. */
export class PartnerEditor<Draft extends object, Partner extends PartnerFields> {
  isReadOnly = false;

  constructor(
    readonly editor: Editor<Draft, Partner, Partner>,
    private readonly options: Options<Draft>,
  ) {
    makeAutoObservable<PartnerEditor<Draft, Partner>, 'options'>(this, { editor: false, options: false });
  }

  get isDisabled() {
    return this.editor.saved?.status === 'INACTIVE';
  }

  /** For the screen, when it opens. */
  start(partner: Partner | undefined, isReadOnly: boolean) {
    if (!partner) return;
    this.isReadOnly = isReadOnly;
    this.editor.startFrom(partner);
  }

  edit() {
    this.isReadOnly = false;
  }

  /** `leave` goes back to the list, unless given. */
  save(navigation: Navigation, leave?: (partner: Partner) => void) {
    const { list, backToList } = this.options;
    return this.editor.save({
      success: t('common.saveSuccess'),
      seconds: 1.5,
      failed: t('common.saveFailedRetry'),
      failure: 'toast',
      // What changes a partner can be sent twice without harm, what adds one cannot.
      lookAt: this.editor.saved ? undefined : list,
      leave: { navigation, to: leave ?? (() => backToList(navigation)) },
    });
  }

  /** Disables the partner or enables it again. What else was typed is not sent, and keeps the form open. */
  switchOver(navigation: Navigation) {
    const { nameOf, setStatus, backToList } = this.options;
    const { editor } = this;
    const { id } = editor.saved as Partner;
    const disables = !this.isDisabled;
    const status = disables ? 'INACTIVE' : 'ACTIVE';
    return editor.submit.run(() => setStatus(id, status), {
      ...switchOver(nameOf(editor.draft), disables),
      onSuccess: () => editor.record.change({ status } as Partial<Partner>),
      leave: editor.isTouched ? undefined : { navigation, to: () => backToList(navigation) },
    });
  }
}
