import { File, UploadType } from 'expo-file-system';

export interface FileToSend {
  url: string;
  path: string;
  name: string;
  headers: Record<string, string>;
  /** Send the file as part of a form, together with these texts; otherwise it is the whole body. */
  form?: Record<string, string>;
  /** Whether iOS may go on while the app is in the background. */
  inBackground: boolean;
  signal: AbortSignal;
  onProgress: (sent: number, total: number) => void;
}

const fileAt = (path: string) => new File(path.includes('://') ? path : `file://${path}`);

export const fileSize = async (path: string) => fileAt(path).size;

/** Posts a local file and gives back whatever the server answers. */
export async function sendFile(file: FileToSend) {
  const { url, path, name, headers, form, inBackground, signal, onProgress } = file;
  const { status, body } = await fileAt(path).upload(url, {
    headers,
    uploadType: form ? UploadType.MULTIPART : UploadType.BINARY_CONTENT,
    fieldName: name,
    mimeType: 'application/octet-stream',
    parameters: form,
    sessionType: inBackground ? 'background' : 'foreground',
    signal,
    onProgress: ({ bytesSent, totalBytes }) => onProgress(bytesSent, totalBytes),
  });
  return { status, body };
}
