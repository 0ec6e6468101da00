import type { SubmitOptions } from '@/components/load/submit';

/** What is said while a person's form is saved, and after it. */
export const saving = {
  busy: '保存中…',
  success: '已保存',
  seconds: 1.2,
  failed: '保存失败',
  failure: 'toast',
} satisfies SubmitOptions<unknown>;
