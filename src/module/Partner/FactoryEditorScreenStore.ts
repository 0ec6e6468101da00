import { type Factory, FactoryApi } from '@/api/FactoryApi';
import { readOne } from '@/api/readPage';
import { t } from '@/app/i18n/i18n';
import type { ParamsOf } from '@/app/navigation/useNavigation';
import { injectable, Opened } from '@/app/storeContainer';
import { Editor } from '@/components/editor/Editor';
import { PartnerEditor } from './PartnerEditor';
import { type PartnerDraft, partnerBody, partnerDraft, partnerFacts, statusOf } from './partnerDraft';

type FactoryDraft = PartnerDraft & {
  factoryType?: Factory['factoryType'];
  processingType?: Factory['processingType'];
};

const draftOf = (factory?: Factory): FactoryDraft => ({
  ...partnerDraft(factory, factory?.factoryName, factory?.factoryCode),
  factoryType: factory?.factoryType,
  processingType: factory?.processingType,
});

/** Whoever is given work must be reachable. */
export const needsPhone = (saved?: Factory) => statusOf(saved) === 'ACTIVE';

function check({ name, factoryType, processingType, contactPhone }: FactoryDraft, saved?: Factory) {
  return {
    name: name.trim() ? undefined : t('factory.editor.validate.nameRequired'),
    factoryType: factoryType ? undefined : t('factory.editor.validate.typeRequired'),
    processingType: processingType ? undefined : t('factory.editor.validate.processingTypeRequired'),
    contactPhone:
      needsPhone(saved) && !contactPhone.trim()
        ? t('factory.editor.validate.contactPhoneRequired')
        : undefined,
  };
}

function bodyOf(draft: FactoryDraft, saved?: Factory) {
  return {
    factoryName: draft.name.trim(),
    factoryType: draft.factoryType,
    processingType: draft.processingType,
    // A factory keeps its code when the field has been emptied; a new one is given one.
    factoryCode: draft.code.trim() || (saved && (saved.factoryCode ?? '')),
    ...partnerBody(draft, saved),
  };
}

@injectable()
export class FactoryEditorScreenStore {
  readonly form: PartnerEditor<FactoryDraft, Factory>;

  constructor(api: FactoryApi, { params }: Opened<ParamsOf<'FactoryEditor'>>) {
    this.form = new PartnerEditor(
      new Editor<FactoryDraft, Factory, Factory>({
        start: draftOf,
        read: () => readOne(query => api.queryFactoryPage(query), this.form.editor.saved as Factory),
        draftOf,
        check,
        send: (draft, saved) =>
          saved ? api.updateFactory(saved.id, bodyOf(draft, saved)) : api.createFactory(bodyOf(draft)),
        facts: partnerFacts('factory'),
        isUnversioned: true,
      }),
      {
        partner: params.factory,
        isReadOnly: params.mode === 'view',
        setStatus: (id, status) => api.setFactoryStatus(id, status, { needsData: true }),
        list: ['FactoryList'],
        leave: ({ returnTo }) => returnTo('FactoryList'),
      },
    );
  }
}
