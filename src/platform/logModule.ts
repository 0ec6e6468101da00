import axios from 'axios';
import dayjs from 'dayjs';
import { dayFiles } from './dayFiles';

export enum LogTypeEnum {
  CodeLog = 1,
  CrashLog = 2,
  NetworkLog = 3,
  DataBaseLog = 4,
  MessagePushLog = 5,
  ScreenTrakLog = 6,
  PerfLog = 7,
}

/** Nothing is kept or sent unless address, key and IV (16 characters each) are all there. */
type LogSettings = { url: string; aesKey: string; aesIV: string; product: string };

const KEPT_DAYS = 14;
const UPLOAD_TIMEOUT = 60_000;

let settings: LogSettings | undefined;
let extraInfo: { userId?: string; groupdId?: string } = {};
let interceptor: ((text: string) => void) | undefined;
let unwritten: string[] = [];
let written = Promise.resolve();
let nextFlush: ReturnType<typeof setTimeout> | undefined;
let currentDay = '';

export function setup(next: LogSettings) {
  settings = next.url && next.aesKey && next.aesIV ? next : undefined;
}

/** Who uses the device; sent beside the log. */
export function setExtraInfo(extra: { userId?: string; groupdId?: string }) {
  extraInfo = extra;
}

export function setLogInterceptor(next?: (text: string) => void) {
  interceptor = next;
}

export function log(type: LogTypeEnum, text: string) {
  if (settings) {
    unwritten.push(`${dayjs().format('YYYY-MM-DD HH:mm:ss.SSS')} ${LogTypeEnum[type]} ${text}`);
    // After a crash the app may have no second left.
    if (type === LogTypeEnum.CrashLog) flushLog();
    else nextFlush ??= setTimeout(flushLog, 1000);
  }
  interceptor?.(text);
}

export const logDefault = (text: string) => log(LogTypeEnum.CodeLog, text);

/** Writes what is waiting. On phones this has happened when the call returns. */
export function flushLog() {
  clearTimeout(nextFlush);
  nextFlush = undefined;
  if (settings && unwritten.length > 0) written = write(settings);
  return written;
}

async function write(keys: LogSettings) {
  const text = unwritten.join('\n');
  unwritten = [];
  try {
    const day = dayjs().format('YYYY-MM-DD');
    await dayFiles.append(day, text, keys);
    if (day !== currentDay) await removeOldDays();
    currentDay = day;
  } catch {
    // A full or locked device must not trouble whoever writes a line.
  }
}

async function removeOldDays() {
  for (const day of (await writtenDays()).slice(KEPT_DAYS)) await dayFiles.remove(day);
}

const writtenDays = async () => (await dayFiles.list()).sort().reverse();

/** The days that have a log, newest first. */
export async function allFilesInfo() {
  await flushLog();
  return writtenDays();
}

/** Sends one day's log, still encrypted; rejects with the server's text, or an empty one. */
export async function uploadLogFile(day: string, type = 0) {
  await flushLog();
  const { url, product } = settings ?? {};
  if (!url) throw new Error('');
  const body = { product, ...extraInfo, day, type, content: await dayFiles.read(day) };
  const reply = await axios
    .post(url, body, { timeout: UPLOAD_TIMEOUT, validateStatus: () => true })
    .catch(() => undefined);
  if (reply?.data?.code !== 0) throw new Error(reply?.data?.msg ?? '');
}
