/*
 * Polls the server for the decision on one application and acts on it: an approval is exchanged
 * for a session, a refusal clears the device's token and leads back to the sign-in. Requests can
 * overlap, because the interval does not wait for answers. Each start or stop therefore begins a
 * new round, and an answer counts only if its round is still the current one. `open` must come
 * first, as it supplies the application and the way out that the other methods use.
 */
import { makeAutoObservable } from 'mobx';
import { AuthApi } from '@/api/AuthApi';
import { DeviceAuthApi, type DeviceStatus } from '@/api/DeviceAuthApi';
import { DeviceTokenStore } from '@/app/DeviceTokenStore';
import type { Routes } from '@/app/navigation/routes';
import { injectable } from '@/app/storeContainer';
import { Toast } from '@/components/message/Toast';
import { endsDeviceToken } from '@/services/deviceAuth';
import { DLError, errorText } from '@/services/http';
import { startSmsSession } from '@/services/startSession';
import { UcApiError } from '@/services/UcApiError';

type Application = Routes['DeviceAuthWaitingScreen'];

export const SECONDS_BETWEEN_POLLS = 5;
/**
 * 120 polls, 5 seconds apart, make 600 seconds, the ten minutes that the screen mentions.
 */
const MOST_POLLS = 120;

/**
 * A status not listed here, such as 'pending', is no refusal and lets the polling go on.
 */
const refusals: Partial<Record<string, string>> = { rejected: '申请已被拒绝', revoked: '设备授权已撤销' };
const SIGN_IN_AGAIN = '设备已通过，请重新登录';

/** Asks again and again what an administrator has decided about this device. */
@injectable()
export class DeviceAuthWaitingScreenStore {
  polls = 0;
  isTimedOut = false;
  private application: Application = {};
  private leave = () => {};
  private timer?: ReturnType<typeof setInterval> = undefined;
  /**
   * Compared by identity only; its content does not matter.
   */
  private round = {};

  constructor(
    private api: DeviceAuthApi,
    private auth: AuthApi,
    private tokens: DeviceTokenStore,
  ) {
    // `round` has to stay unobserved: MobX would store an observable copy of the plain object, and
    // the comparison in `stop` would then never match. The others are not drawn by the screen.
    makeAutoObservable<DeviceAuthWaitingScreenStore, 'application' | 'leave' | 'timer' | 'round'>(this, {
      application: false,
      leave: false,
      timer: false,
      round: false,
    });
  }

  /** For the screen: begins to ask; `leave` goes back to the sign-in. */
  open(application: Application, leave: () => void) {
    this.application = application;
    this.leave = leave;
    // Without a token there is nothing to ask about, so the user is sent back at once.
    if (application.token) this.start();
    else this.giveUp('缺少 token，无法轮询');
    return () => {
      this.stop();
    };
  }

  start() {
    const isCurrent = this.stop();
    this.polls = 0;
    this.isTimedOut = false;
    // The first poll goes out after 5 seconds, not immediately. All polls of this run share one
    // `isCurrent`, so a single `stop` voids them together.
    this.timer = setInterval(() => this.poll(isCurrent), SECONDS_BETWEEN_POLLS * 1000);
  }

  private async poll(isCurrent: () => boolean) {
    this.polls += 1;
    // Decided when the poll is sent, since a later one could change `polls` before the answer
    // arrives. The interval ends here, but the time-out waits for this last answer.
    const isLast = this.polls === MOST_POLLS;
    if (isLast) clearInterval(this.timer);
    const { token = '', unitId = 0 } = this.application;
    try {
      const { status } = await this.api.status(token, unitId);
      if (isCurrent()) await this.follow(status);
    } catch (error) {
      const isRefused = error instanceof DLError && endsDeviceToken(error.errorCode ?? 0);
      if (isCurrent() && isRefused) this.giveUp(errorText(error, '设备授权失效'));
      // After any other failure the next poll may bring the answer.
    }
    // A decision in the last answer has called `stop` by now, so `isCurrent` is false and no
    // time-out is shown on top of it.
    if (isLast && isCurrent()) this.timeOut();
  }

  private async follow(status?: DeviceStatus) {
    const refusal = status && refusals[status];
    if (status === 'approved') await this.signIn();
    else if (refusal) {
      // Stopping before the token is cleared keeps another late answer from being followed
      // meanwhile. If the screen is closed during the clearing, the token still goes, but no
      // message or navigation follows.
      const isWanted = this.stop();
      await this.tokens.clearToken(this.application.unitId ?? '').catch(() => {});
      if (isWanted()) this.giveUp(refusal);
    }
  }

  private async signIn() {
    const isWanted = this.stop();
    const { businessJwt, businessUrl, unitId } = this.application;
    // Without these the exchange cannot be made, so the approved user has to sign in anew.
    // `unitId` is compared with undefined because 0 would count as given.
    if (!businessJwt || !businessUrl || unitId === undefined) {
      Toast.success(SIGN_IN_AGAIN, 1.5);
      this.leave();
      return;
    }
    try {
      const session = await this.auth.exchangeSession(businessJwt, businessUrl, unitId);
      // The screen may have been closed during the exchange; the session is then dropped before it
      // is started.
      if (!isWanted()) return;
      await startSmsSession(session, { ...this.application, unitId });
      Toast.success('审批通过，正在进入...', 1);
    } catch (error) {
      if (isWanted()) this.giveUp(error instanceof UcApiError ? error.message : SIGN_IN_AGAIN);
    }
  }

  private timeOut() {
    // Slower answers to earlier polls may still be due, and they are void from here on.
    this.stop();
    this.isTimedOut = true;
  }

  private giveUp(text: string) {
    this.stop();
    Toast.fail(text, 1.5);
    this.leave();
  }

  /** Voids every answer still on its way. What is returned tells whether that has happened again since. */
  private stop() {
    clearInterval(this.timer);
    const round = {};
    this.round = round;
    return () => this.round === round;
  }
}
