import { LogTypeEnum, log, setExtraInfo, setup } from '@/platform/logModule';
import { appConfig } from './appConfig';

let isSetUp = false;
let logsResponses = false;

export function setupLogModule() {
  if (isSetUp) return;
  isSetUp = true;
  setup({ ...appConfig.logUploadConfig, product: 'qrlKIVApp' });
}

export function setLogUser(user: { mobile?: string; uniCode?: string }) {
  setExtraInfo({ userId: user.mobile, groupdId: user.uniCode });
}

export const logInfo = (text: string) => log(LogTypeEnum.CodeLog, maskSecrets(text));
export const logNetwork = (text: string) => log(LogTypeEnum.NetworkLog, maskSecrets(text));

export function logError(error: unknown, isFatal: boolean) {
  const { message = '', stack = '' } = (error ?? {}) as Partial<Error>;
  log(LogTypeEnum.CrashLog, maskSecrets(`[CRASH] fatal=${isFatal} msg=${message}\n${stack}`));
}

/** Reply bodies are logged only while this is on. */
export const isLogResponseEnabled = () => logsResponses;
export function setLogResponseEnabled(enabled: boolean) {
  logsResponses = enabled;
}

/** The text to log for a reply body, cut to a length that a log line can bear. */
export function formatLogPayload(payload: unknown, maxLength = 2000) {
  const text = textOf(payload);
  if (text.length <= maxLength) return text;
  return `${text.slice(0, maxLength)}...(truncated ${text.length - maxLength})`;
}

function textOf(payload: unknown) {
  if (typeof payload === 'string') return payload;
  try {
    return JSON.stringify(payload) ?? '';
  } catch {
    return '[unserializable]';
  }
}

const secretName =
  '((?:session[-_]?id|token|passwo?r?d|pwd|jwt|authorization|authcode|sms[-_]?code|verify[-_]?code|bankaccount|\\bidno)[\\w-]*)';
// JSON may stand inside JSON, so a quote carries any number of backslashes; a value ends at the quote
// that it began with, or where the text was cut.
const quote = String.raw`(\\*["'])`;
const quotedValue = String.raw`${quote}(?:[^"'\\]|(?!\4)(?:\\+["']?|["']))*(?:\4)?`;
const bareValue = String.raw`(?:Bearer\s+)?[^\s&,;"'\\{}()[\]]+`;
const secret = new RegExp(`${secretName}(?:${quote}|)(\\s*[:=]\\s*)(?:${quotedValue}|${bareValue})`, 'gi');
// The user centre's requests carry the code of an SMS simply as "code".
const smsCode = /(\\*")code\1\s*:\s*\1\d{4,8}\1/g;

/**
 * Hides passwords, session ids, tokens, SMS codes and the numbers of bank accounts and identity cards in a
 * text that is about to be kept or sent.
 */
export function maskSecrets(text: string) {
  return text.replace(secret, '$1$2$3$2***$2').replace(smsCode, '$1code$1:$1***$1');
}
