import { isAxiosError, isCancel } from 'axios';
import { isOffline } from '@/platform/network';
import { DLError, NetErrorType } from './DLError';
import type { HttpConfig } from './types';

/** Tells the kinds of failure apart and gives each its text. */
export async function toDLError(failure: unknown, texts: HttpConfig['errorMessage']): Promise<DLError> {
  if (failure instanceof DLError) {
    if (failure.type === NetErrorType.BusinessError) failure.message ||= texts.BusinessErrorMg;
    return failure;
  }
  if (isCancel(failure)) return new DLError('cancel request', { type: NetErrorType.cancelRequest });
  if (!isAxiosError(failure) || !failure.request) {
    return new DLError('', { type: NetErrorType.requestSettingError });
  }
  if (failure.response) {
    const { status, data } = failure.response;
    return new DLError(`${texts.HttpErrorMg}(${status})`, {
      type: NetErrorType.HttpError,
      response: { status, data },
    });
  }
  if (/timeout|超时/.test(failure.message)) {
    return new DLError(texts.TimeOutMg, { type: NetErrorType.TimeOut });
  }
  if (await isOffline()) return new DLError(texts.NotInternetMg, { type: NetErrorType.NotInternet });
  return new DLError(texts.UnknownErrorMg, { type: NetErrorType.UnknownError });
}
