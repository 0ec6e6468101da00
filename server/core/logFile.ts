import { createDecipheriv } from 'node:crypto';

/** What the sample app encrypts its log files with; each has 16 characters. */
export const LOG_KEY = 'sample-log-key-1';
export const LOG_IV = 'sample-log-iv--1';

/**
 * A received log file with its content in plain text: each line is encrypted by itself, after one random block.
 * Undefined when the content wasn't encrypted that way.
 */
export function readLogFile(file: unknown) {
  const { content } = file as { content?: unknown };
  if (typeof content !== 'string') return file;
  try {
    const pieces = content.split('\n').filter(Boolean).map(decrypt);
    return { ...(file as object), content: pieces.join('\n') };
  } catch {
    return undefined;
  }
}

function decrypt(piece: string) {
  const cipher = createDecipheriv('aes-128-cbc', LOG_KEY, LOG_IV);
  return Buffer.concat([cipher.update(piece, 'base64'), cipher.final()])
    .subarray(16)
    .toString();
}
