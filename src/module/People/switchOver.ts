import type { SubmitOptions } from '@/components/load/submit';

/** How somebody is disabled, or enabled again: the record stays. */
export function switchOver(kind: '用户' | '工人', name: string | undefined, disables: boolean) {
  const action = disables ? '停用' : '启用';
  return {
    ask: { title: `${action}${kind}`, message: `确定要${action} ${name || `该${kind}`} 吗？` },
    busy: '',
    success: '操作成功',
    seconds: 1.2,
    failed: '操作失败',
    failure: 'toast',
  } satisfies SubmitOptions<unknown>;
}
