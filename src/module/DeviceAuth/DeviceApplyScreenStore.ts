import { makeAutoObservable, runInAction } from 'mobx';
import { DeviceAuthApi } from '@/api/DeviceAuthApi';
import { DeviceTokenStore } from '@/app/DeviceTokenStore';
import { injectable } from '@/app/storeContainer';
import { UserStore } from '@/app/UserStore';
import { type Leavable, Submit } from '@/components/load/submit';
import { parseNumber } from '@/components/values/number';
import { DLError, isUnanswered, NetErrorType } from '@/services/http';
import type { SmsSignIn } from '@/services/startSession';

type Applicant = { mobile: string; unitId?: number };

/** The request to let this device into an account set. */
@injectable()
export class DeviceApplyScreenStore {
  remark = '';
  /** An application got no answer. Its token is lost, so that its approval would let nobody in. */
  isOneLost = false;
  readonly submit = new Submit();

  constructor(
    private api: DeviceAuthApi,
    private tokens: DeviceTokenStore,
    private user: UserStore,
  ) {
    makeAutoObservable(this);
  }

  get isTouched() {
    return !!this.remark.trim();
  }

  setRemark(text: string) {
    this.remark = text;
  }

  /** Whoever was signing in; else the user on record. */
  applicantOf({ mobile, unitId }: Partial<SmsSignIn>): Applicant {
    const { user } = this.user;
    return {
      mobile: mobile || user?.mobile || user?.loginName || '',
      unitId: unitId ?? parseNumber(user?.unitId),
    };
  }

  canApply({ mobile, unitId }: Applicant) {
    return this.isTouched && !!mobile && unitId !== undefined;
  }

  /** `goOn` takes the device's token to the next screen. */
  apply({ mobile, unitId }: Applicant, navigation: Leavable, goOn: (token: string) => void) {
    if (unitId === undefined) return;
    const send = async () => {
      const application = { mobile, clientType: 'app', remark: this.remark.trim(), unitId } as const;
      try {
        const { token } = await this.api.apply(application);
        if (!token) throw new DLError('申请响应缺少 token', { type: NetErrorType.UnknownError });
        // The application stands even if the device cannot keep its token beyond the next start.
        await this.tokens.setToken(unitId, token).catch(() => {});
        return { token };
      } catch (error) {
        if (isUnanswered(error)) {
          runInAction(() => {
            this.isOneLost = true;
          });
        }
        throw error;
      }
    };
    return this.submit.run(send, {
      busy: '',
      success: '已提交，等待审批',
      seconds: 1.2,
      failed: '申请失败',
      failure: 'toast',
      leave: { navigation, to: ({ token }) => goOn(token) },
    });
  }
}
