import { makeAutoObservable } from 'mobx';
import type { PartnerFields, PartnerStatus } from '@/api/records';
import type { Navigation, Target } from '@/app/navigation/useNavigation';
import type { Editor } from '@/components/editor/Editor';
import { switchOver } from '@/components/statusList/switchOver';
import type { SubmitOptions } from '@/components/submit';

type Options<Draft extends object, Partner extends PartnerFields> = {
  editor: Editor<Draft, Partner, Partner>;
  /** The name as it stands in the form. */
  nameOf: (draft: Draft) => string;
  setStatus: (id: number, status: PartnerStatus) => Promise<unknown>;
  list: Target;
  backToList: (navigation: Navigation) => void;
};

/** The form of a supplier or a factory: at first only to be read, if it was opened so. */
export class PartnerEditor<Draft extends object, Partner extends PartnerFields> {
  isReadOnly = false;

  constructor(private readonly options: Options<Draft, Partner>) {
    makeAutoObservable<PartnerEditor<Draft, Partner>, 'options'>(this, { options: false });
  }

  /** For the screen, when it opens. */
  start(partner: Partner | undefined, isReadOnly: boolean) {
    if (!partner) return;
    this.isReadOnly = isReadOnly;
    this.options.editor.startFrom(partner);
  }

  edit() {
    this.isReadOnly = false;
  }

  get isDisabled() {
    return this.options.editor.saved?.status === 'INACTIVE';
  }

  save(navigation: Navigation, options: SubmitOptions<Partner>) {
    const { editor, list, backToList } = this.options;
    return editor.save({
      failure: 'toast',
      // What changes a partner can be sent twice without harm, what adds one cannot.
      lookAt: editor.saved ? undefined : list,
      leave: { navigation, to: () => backToList(navigation) },
      ...options,
    });
  }

  /** Disables the partner or enables it again. What else was typed is not sent, and keeps the form open. */
  switchOver(navigation: Navigation) {
    const { editor, nameOf, setStatus, backToList } = this.options;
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
