/*
 * Carries out what the settings screen offers: sending a log, signing out and deactivating. Every
 * task goes through the one `Submit`, which is told by its options what to ask beforehand and what
 * to say afterwards. Sending a log takes two runs, one to fetch the days and one to upload the day
 * picked in between.
 */
import { UserApi } from '@/api/UserApi';
import { t } from '@/app/i18n/i18n';
import { injectable } from '@/app/storeContainer';
import { UserStore } from '@/app/UserStore';
import { Submit } from '@/components/load/submit';
import type { Question } from '@/components/message/confirm';
import { Toast } from '@/components/message/Toast';
import { showActionSheetWithOptions } from '@/components/overlay/showActionSheetWithOptions';
import { allFilesInfo, uploadLogFile } from '@/platform/logModule';

@injectable()
export class SettingsScreenStore {
  private readonly submit = new Submit();

  constructor(
    private readonly user: UserStore,
    private readonly api: UserApi,
  ) {}

  /** Offers the days that have a log and sends the chosen one. */
  uploadLog() {
    // The days that `allFilesInfo` yields are passed on to `offerLogs` through `onSuccess`.
    return this.submit.run(allFilesInfo, {
      busy: '',
      failed: t('setting.upload.fetchFailed'),
      failure: 'message',
      onSuccess: days => this.offerLogs(days),
    });
  }

  /**
   * Differs from `deactivate` only in its words; both end the session through `leave`.
   */
  signOut() {
    return this.leave({ title: t('mine.logout'), message: t('mine.logoutConfirm') });
  }

  /** The company's administrator decides about the account; here it is only left. */
  deactivate() {
    return this.leave({ title: t('mine.deactivate'), message: t('mine.deactivateConfirm') });
  }

  private offerLogs(days: string[]) {
    // With no days there is nothing to choose, so a toast takes the place of an empty sheet.
    if (!days.length) return Toast.show(t('setting.upload.empty'));
    showActionSheetWithOptions(
      { title: t('setting.upload.selectFile'), options: days, cancelText: t('common.cancel') },
      index => this.sendLog(days[index]),
    );
  }

  private sendLog(day: string) {
    return this.submit.run(() => uploadLogFile(day), {
      success: t('setting.upload.success'),
      seconds: 1.5,
      failed: t('setting.upload.failed'),
      failure: 'message',
    });
  }

  /**
   * The question's title is also the label of its confirm button, so it has to read as an action.
   */
  private leave(question: Question) {
    const endSession = async () => {
      // Who has no network may leave as well.
      await this.api.logout().catch(() => {});
      // Comes after the logout call has settled, so that the request goes out while the session is
      // still there; a failed call has been swallowed by then and does not stop the clearing.
      await this.user.clearSession();
    };
    return this.submit.run(endSession, {
      ask: { ...question, confirm: question.title, cancel: t('common.close'), isDangerous: true },
      busy: '',
    });
  }
}
