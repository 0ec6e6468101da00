import type { Process, Worker, WorkerStatus, WorkerType } from '@/api/WorkerApi';
import { asRead } from '@/components/editor/texts';

/** What a worker can do. */
export type Skill = Pick<Process, 'id' | 'name'> & { key: string };

export const skillOf = ({ id, name }: Pick<Process, 'id' | 'name'>): Skill => ({ key: String(id), id, name });

export type WorkerDraft = {
  name: string;
  phone: string;
  workerType: WorkerType;
  status: WorkerStatus;
  skills: Skill[];
};

export const workerDraft = (worker?: Worker): WorkerDraft => ({
  name: worker?.name ?? '',
  phone: worker?.phone ?? '',
  workerType: worker?.workerType ?? 'REGULAR',
  status: worker?.status ?? 'ACTIVE',
  skills: (worker?.processIds ?? []).map((id, at) => skillOf({ id, name: worker?.processNames?.[at] ?? '' })),
});

export const checkWorker = ({ name, phone, skills }: WorkerDraft, saved?: Worker) => ({
  name: name.trim() ? undefined : '姓名必填',
  phone: phone.trim() ? undefined : '手机号必填',
  skills: saved || skills.length ? undefined : '请至少选择一个工序',
});

export const workerBody = ({ name, phone, workerType, skills }: WorkerDraft, saved?: Worker) => ({
  name: name.trim(),
  phone: phone.trim(),
  workerType,
  ...asRead(saved, 'workGroupId'),
  // A list that the server has never told may only seem empty.
  ...((!saved || saved.processIds || skills.length > 0) && { processIds: skills.map(({ id }) => id) }),
});
