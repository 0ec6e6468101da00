import { type ImageLimits, resizeImage } from '@/platform/resizeImage';
import { sendFile } from '@/platform/sendFile';
import { defaultClient } from './http/clients';
import { withQuery } from './http/encoding';

interface UploadOptions {
  /** Milliseconds for one attempt. */
  timeout?: number;
  /** Further attempts after a failed one. */
  repeatTimes?: number;
  iOSBackgroundTask?: boolean;
  /** With the content type "multipart/form-data" the file is sent as part of a form. */
  httpHeader?: Record<string, string>;
  dataType?: 'json' | 'text';
  /** Further texts of the form. */
  extraFormData?: Record<string, string>;
  uploadProgress?: (sent: number, total: number) => void;
  cancelHandle?: (task: { cancel: () => void }) => void;
}

const SIZE_LIMIT = 2 * 1024 * 1024;
const MAX_PASSES = 3;
const PROGRESS_INTERVAL = 250;

/** Sends one local file; a failed attempt goes on to the next address. */
export async function uploadFile<T>(
  address: string | string[],
  path: string,
  options: UploadOptions = {},
): Promise<T> {
  const addresses = [address].flat().filter(Boolean);
  if (addresses.length === 0) throw new Error('请设置url地址');
  if (!path) throw new Error('请设置文件路径');
  const repeatTimes = options.repeatTimes || addresses.length - 1;
  for (let attempt = 0; ; attempt += 1) {
    try {
      return await send<T>(addresses[attempt % addresses.length], path, options);
    } catch (error) {
      if (attempt >= repeatTimes) throw error;
    }
  }
}

/** Sends a photo as a form, made smaller first if asked to. */
export async function uploadImage<T>(
  address: string | string[],
  path: string,
  options: UploadOptions = {},
  resize = false,
  limits: Partial<ImageLimits> = {},
) {
  let image = { path, size: Number.POSITIVE_INFINITY };
  for (let pass = 0; resize && pass < MAX_PASSES && image.size > SIZE_LIMIT; pass += 1) {
    image = await resizeImage(image.path, { maxWidth: 1080, maxHeight: 1920, quality: 0.8, ...limits });
  }
  return uploadFile<T>(address, image.path, {
    repeatTimes: 1,
    httpHeader: { 'Content-Type': 'multipart/form-data' },
    ...options,
  });
}

async function send<T>(address: string, path: string, options: UploadOptions): Promise<T> {
  const { httpHeader = { 'Content-Type': 'application/octet-stream' }, timeout = 60000 } = options;
  const { commonParams, infoLog, errorMessage } = defaultClient.getRequestConfig();
  const url = encodeAddress(commonParams ? withQuery(address, commonParams) : address);
  const { 'Content-Type': contentType, ...headers } = httpHeader;
  const isForm = contentType === 'multipart/form-data';

  const abort = new AbortController();
  options.cancelHandle?.({ cancel: () => abort.abort() });
  let isLate = false;
  const timer = setTimeout(() => {
    isLate = true;
    abort.abort();
  }, timeout);

  infoLog?.(`上传url: ${url}`);
  try {
    const reply = await sendFile({
      url,
      path,
      name: path.slice(path.lastIndexOf('/') + 1),
      // A form's content type also names the boundary, which only the transfer knows.
      headers: isForm ? headers : httpHeader,
      form: isForm ? (options.extraFormData ?? {}) : undefined,
      inBackground: options.iOSBackgroundTask ?? true,
      signal: abort.signal,
      onProgress: nowAndThen(options.uploadProgress),
    });
    if (reply.status === 200) return options.dataType === 'text' ? (reply.body as T) : JSON.parse(reply.body);
    infoLog?.(`上传文件失败 ${JSON.stringify(reply)}`);
    throw new Error(`上传文件失败，状态码[${reply.status || 0}]`);
  } catch (error) {
    throw isLate ? new Error(errorMessage.TimeOutMg) : error;
  } finally {
    clearTimeout(timer);
  }
}

/** Encodes what an address may not hold, and leaves alone what is encoded already. */
const encodeAddress = (address: string) => encodeURI(address).replace(/%25([0-9a-f]{2})/gi, '%$1');

function nowAndThen(report: UploadOptions['uploadProgress']) {
  let last = 0;
  return (sent: number, total: number) => {
    if (Date.now() - last < PROGRESS_INTERVAL) return;
    last = Date.now();
    report?.(sent, total);
  };
}
