/*
 * Holds the state of a sign-in by password and takes it from company code to session. The account
 * sets are fetched for the code in UserStore, one of them is preselected, and login sends its id
 * with name and password. The loading and submit helpers wrap these two requests, and canSubmit
 * looks at both, so no sign-in starts while either is under way. A code typed into the draft
 * reaches UserStore only with refreshAccountsets.
 */
import { makeAutoObservable } from 'mobx';
import { type AccountSet, UserApi } from '@/api/UserApi';
import { t } from '@/app/i18n/i18n';
import { injectable } from '@/app/storeContainer';
import { UserStore } from '@/app/UserStore';
import { Loading } from '@/components/load/Loading';
import { Submit } from '@/components/load/submit';
import { nameOrId } from '@/components/values/nameOrId';
import { startSession } from '@/services/startSession';

/** The sign-in by password: a company, one of its account sets, a name and a password. */
@injectable()
export class LoginScreenStore {
  draft = { code: '', loginName: '', password: '' };
  accountsets: AccountSet[] = [];
  /**
   * The initialiser makes sure the property exists when makeAutoObservable looks for what to
   * observe.
   */
  selectedEpid?: number = undefined;
  readonly loading = new Loading({
    failed: t('login.accountset.fetchFailed'),
  });
  readonly submit = new Submit();

  constructor(
    private api: UserApi,
    private user: UserStore,
  ) {
    this.draft.code = user.code;
    makeAutoObservable(this);
  }

  get selectedAccountset() {
    return this.accountsets.find(({ id }) => id === this.selectedEpid);
  }

  /** What is still to be filled in. */
  get missing() {
    const { loginName, password } = this.draft;
    // A name of blanks counts as missing, whereas a password is taken as typed, blanks included.
    if (!loginName.trim()) return t('login.error.nameRequired');
    if (!password) return t('login.error.passwordRequired');
    if (!this.selectedAccountset) return t('common.placeholder.select', { field: t('terms.accountSet') });
    return '';
  }

  get canSubmit() {
    return !this.missing && !this.loading.kind && !this.submit.isBusy;
  }

  setSelectedEpid(id: number) {
    this.selectedEpid = id;
  }

  /** For the screen: loads the account sets of the company that was used last. */
  open() {
    return this.loading.open(() => this.loadAccountsets());
  }

  /** The account sets of the server before are gone; those of the new one come when the user asks for them. */
  setServerUrl(url: string) {
    this.user.setServerUrl(url);
    this.loading.end();
    // The empty list clears selectedEpid too, so canSubmit stays false until another list is in.
    this.takeAccountsets([]);
  }

  refreshAccountsets() {
    this.user.setCode(this.draft.code.trim());
    return this.loadAccountsets();
  }

  login() {
    const { loginName, password } = this.draft;
    const { selectedEpid: epid } = this;
    // Checked here as well, since the keyboard can call login without the button.
    if (!this.canSubmit || !epid) return;
    // Noted before the request, so that the account set is remembered under the company it was
    // signed in to, even if the code changes meanwhile.
    const { code, serverUrl } = this.user;
    const send = async () => {
      const record = await this.api.login({ epid, username: loginName.trim(), password });
      // Another server, chosen meanwhile, would not know this session.
      if (this.user.serverUrl !== serverUrl) return;
      await startSession(record, user => [user.saveLastAccountset(code, epid)]);
    };
    return this.submit.run(send, { busy: '', failed: t('login.error.failed'), failure: 'message' });
  }

  private loadAccountsets() {
    const { code } = this.user;
    const ask = async () => {
      // Thrown inside ask, so that loading.run treats an empty code like a failed request.
      if (!code) throw new Error(t('common.placeholder.input', { field: t('terms.companyCode') }));
      const rows = (await this.api.getAccountsets(code))?.rows;
      if (!rows) throw new Error();
      if (rows.length === 0) throw new Error(t('login.accountset.empty'));
      // The last account set is a convenience: if it cannot be read, the list is still shown.
      return { rows, lastEpid: await this.user.getLastAccountsetEpid(code).catch(() => null) };
    };
    return this.loading.run(
      'open',
      ask,
      ({ rows, lastEpid }) => this.takeAccountsets(rows, lastEpid),
      () => this.takeAccountsets([]),
    );
  }

  private takeAccountsets(accountsets: AccountSet[], lastEpid?: number | null) {
    // Ids are compared as texts, because some arrive as '8' and some as 8. A remembered 8 thus
    // finds either; without a match the default set is chosen, then the first, and with an empty
    // list none.
    const chosen =
      accountsets.find(({ id }) => String(id) === String(lastEpid)) ??
      accountsets.find(({ isDefault }) => isDefault) ??
      accountsets[0];
    this.accountsets = accountsets.map(set => ({ ...set, name: nameOrId(set.name, set.id) }));
    this.selectedEpid = chosen?.id;
  }
}
