import { type Process, WorkerApi } from '@/api/WorkerApi';
import { container } from '@/app/storeContainer';
import { PickedName } from '@/components/picker/PickedName';
import { showPickerModal } from '@/components/picker/showPickerModal';
import { type Skill, skillOf } from './workerDraft';

/** Lets the user choose any number of processes. */
export function showProcessPicker(chosen: readonly Skill[], onConfirm: (chosen: Skill[]) => void) {
  const api = container.resolve(WorkerApi);
  return showPickerModal<Pick<Process, 'id' | 'name' | 'parentName'>>({
    title: '选择工序',
    searchPlaceholder: '搜索工序名',
    fetchPage: ({ keyword, ...page }) => api.listProcesses({ keyword, flag: 1 }, page),
    renderItem: ({ item: { name, parentName } }) => (
      <PickedName name={parentName ? `${name}（${parentName}）` : name} />
    ),
    multiple: true,
    initialSelected: chosen,
    onConfirm: processes => onConfirm(processes.map(skillOf)),
  });
}
