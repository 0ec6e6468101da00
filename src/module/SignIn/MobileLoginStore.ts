/*
 * Runs the sign-in by SMS, from a mobile number to a session. A sent code brings a receipt, which
 * starts the countdown and the loading of the account sets; submitLogin then has the code
 * verified, exchanges the result for a session and starts it. Sending and signing in exclude each
 * other through running. Answers count only while the object they began with, running or receipt,
 * is still in the store, and backToPhone uses this to call off what is pending.
 */
import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { AuthApi, type SmsAccountSet } from '@/api/AuthApi';
import { type SmsReceipt, UserCenterApi } from '@/api/UserCenterApi';
import { DeviceTokenStore } from '@/app/DeviceTokenStore';
import { injectable } from '@/app/storeContainer';
import { UserStore } from '@/app/UserStore';
import { nameOrId } from '@/components/values/nameOrId';
import { startSmsSession } from '@/services/startSession';
import { UC_CODE, UcApiError } from '@/services/UcApiError';
import { Countdown } from './Countdown';
import { type DeviceStep, deviceStep } from './deviceStep';
import { digitsOf, mobileDigits } from './mobileNumber';
import { type SmsStep, smsFailureText } from './smsFailureText';

const SECONDS_BETWEEN_CODES = 60;

/** The sign-in by SMS: ask for a code, then send it in for one of the account sets. */
@injectable()
export class MobileLoginStore {
  mobile = '';
  code = '';
  /** What came back when the code was sent; with it the second step begins. */
  receipt?: SmsReceipt = undefined;
  /** Those of the number, once they have been had. */
  accountsets?: SmsAccountSet[] = undefined;
  /**
   * Kept apart from running, as the list loads on its own after the code was sent.
   */
  accountsetsLoading = false;
  selectedAccountsetId?: number = undefined;
  errorBanner = '';
  readonly countdown = new Countdown();
  /** The one step under way. Its answer counts only for as long as it stands here. */
  private running?: { step: 'send' | 'signIn' } = undefined;

  constructor(
    private userCenter: UserCenterApi,
    private auth: AuthApi,
    private user: UserStore,
    private deviceTokens: DeviceTokenStore,
  ) {
    // By reference, so that the store holds the very object assigned. Deep observation would put a
    // proxy in its place, and the === checks in run and loadAccountsets would fail.
    makeAutoObservable<MobileLoginStore, 'running'>(this, { receipt: observableRef, running: observableRef });
  }

  get isSending() {
    return this.running?.step === 'send';
  }

  get isSigningIn() {
    return this.running?.step === 'signIn';
  }

  get canSendCode() {
    // Eleven digits are needed, a 1 and then 2 to 9, so a number beginning with 10 or 11 is
    // refused.
    return !this.running && this.countdown.seconds === 0 && /^1[2-9]\d{9}$/.test(this.mobile);
  }

  get selectedAccountset() {
    return this.accountsets?.find(({ accountSetId }) => accountSetId === this.selectedAccountsetId);
  }

  get canSubmit() {
    return !this.running && !this.accountsetsLoading && !!this.code && !!this.selectedAccountset;
  }

  setMobile(text: string) {
    this.mobile = mobileDigits(text);
  }

  setCode(text: string) {
    this.code = digitsOf(text);
  }

  setSelectedAccountsetId(id: number) {
    this.selectedAccountsetId = id;
  }

  async sendSmsCode() {
    if (!this.canSendCode) return;
    // Read before the wait, because the field can still be changed while the code is being sent.
    const { mobile } = this;
    const { userCenterUrl } = this.user;
    await this.run('send', async isWanted => {
      const receipt = await this.userCenter.sendSmsCode(mobile, userCenterUrl);
      if (!isWanted()) return;
      // From here on the app talks to the server that serves this number.
      this.user.setStageUrls(receipt.businessUrl, userCenterUrl);
      this.takeReceipt(receipt, mobile);
    });
  }

  async loadAccountsets() {
    const { receipt } = this;
    if (!receipt) return;
    const { preAuthJwt, businessUrl, accountSetIds, sn } = receipt;
    this.accountsetsLoading = true;
    this.errorBanner = '';
    // A new receipt or backToPhone makes this false, and the older answer is dropped.
    const isWanted = () => this.receipt === receipt;
    try {
      const accountsets = await this.auth.fetchAccountList(preAuthJwt, businessUrl, accountSetIds ?? []);
      // If the last choice cannot be read, the list is still taken, with another set chosen.
      const lastId = await this.user.getLastAccountsetBySn(sn).catch(() => null);
      if (isWanted()) this.takeAccountsets(accountsets, lastId);
    } catch (error) {
      if (isWanted()) this.fail('accountsets', error);
    }
    // Code after an await is no longer inside the MobX action, hence runInAction. An overtaken
    // load must leave the flag alone, as it may belong to a newer one.
    runInAction(() => {
      if (isWanted()) this.accountsetsLoading = false;
    });
  }

  /** A device that is not let in is given what it goes on with. */
  async submitLogin() {
    const { mobile, code, receipt, selectedAccountsetId: unitId } = this;
    // Tested here too, because the code field can submit without the button.
    if (!this.canSubmit || !receipt || unitId === undefined) return undefined;
    const { sn } = receipt;
    const { userCenterUrl } = this.user;
    let next: DeviceStep | undefined;
    await this.run('signIn', async isWanted => {
      const proof = { mobile, code, sn, accountSetId: unitId };
      const { businessJwt, ...verified } = await this.userCenter.verifySmsCode(proof, userCenterUrl);
      if (!isWanted()) return;
      // The address that comes with the verification goes before the one in the receipt, which
      // serves when the former is empty.
      const businessUrl = verified.businessUrl || receipt.businessUrl;
      this.user.setStageUrls(businessUrl, userCenterUrl);
      const signIn = { businessJwt, businessUrl, unitId, sn, mobile };
      try {
        const session = await this.auth.exchangeSession(businessJwt, businessUrl, unitId);
        if (isWanted()) await startSmsSession(session, signIn);
      } catch (error) {
        if (isWanted()) next = await deviceStep(error, signIn, this.deviceTokens);
        // Thrown on so that run deals with the failure as with any other. By now next is set, and
        // it is returned all the same.
        throw error;
      }
    });
    // Undefined after a success, and when the answer came too late.
    return next;
  }

  /** Starts over; the number stays. Whatever is still under way changes nothing any more. */
  backToPhone() {
    // This alone makes isWanted false for the step under way.
    this.running = undefined;
    this.receipt = undefined;
    this.code = '';
    this.accountsets = undefined;
    this.accountsetsLoading = false;
    this.selectedAccountsetId = undefined;
    this.errorBanner = '';
    // Puts the seconds back to 0, so another code can be asked for at once.
    this.countdown.stop();
  }

  private async run(step: 'send' | 'signIn', ask: (isWanted: () => boolean) => Promise<void>) {
    // A new object for each run, so that two runs of the same step differ. If the user starts over
    // and sends again, the first answer finds the second run's object here and is ignored.
    const running = { step };
    const isWanted = () => this.running === running;
    this.running = running;
    this.errorBanner = '';
    try {
      await ask(isWanted);
    } catch (error) {
      if (!isWanted()) return;
      // This has to come before fail, since backToPhone empties the banner that fail fills.
      if (error instanceof UcApiError && error.code === UC_CODE.TOO_MANY_VERIFY_ATTEMPTS) this.backToPhone();
      this.fail(step, error);
    }
    runInAction(() => {
      if (isWanted()) this.running = undefined;
    });
  }

  private takeReceipt(receipt: SmsReceipt, mobile: string) {
    // Set first, because loadAccountsets reads it and returns at once without it.
    this.receipt = receipt;
    // Some go on typing while the code is being sent.
    this.mobile = mobile;
    this.countdown.start(SECONDS_BETWEEN_CODES);
    // Not awaited, so that sending ends while the list still loads. loadAccountsets catches the
    // failures of its requests itself.
    this.loadAccountsets();
  }

  private takeAccountsets(accountsets: SmsAccountSet[], lastId: number | null) {
    const [first] = accountsets;
    // Some servers write ids as texts.
    const find = (id?: number | null) =>
      accountsets.find(({ accountSetId }) => String(accountSetId) === String(id));
    // A choice already made survives a reload: with 8 selected and 7 used last, 8 stays if it is
    // in the list. A missing id becomes the text 'undefined' or 'null' and matches no numeric id,
    // so the first set is the last resort.
    const chosen = find(this.selectedAccountsetId) ?? find(lastId) ?? first;
    this.selectedAccountsetId = chosen?.accountSetId;
    this.accountsets = accountsets.map(({ accountSetId, accountSetName }) => ({
      accountSetId,
      accountSetName: nameOrId(accountSetName, accountSetId),
    }));
  }

  private fail(step: SmsStep, error: unknown) {
    this.errorBanner = smsFailureText(step, error);
  }
}
