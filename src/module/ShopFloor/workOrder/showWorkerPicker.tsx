import { type Worker, WorkerApi } from '@/api/WorkerApi';
import { container } from '@/app/storeContainer';
import { PickedName } from '@/components/picker/PickedName';
import { showPickerModal } from '@/components/picker/showPickerModal';

/** Lets the user choose one of the workers who take work. */
export function showWorkerPicker(onSelect: (worker: Worker) => void) {
  const api = container.resolve(WorkerApi);
  return showPickerModal<Worker>({
    title: '选择工人',
    searchPlaceholder: '搜索姓名 / 工号',
    emptyText: '暂无工人',
    pageSize: 50,
    fetchPage: ({ keyword, ...page }) => api.listWorkers({ keyword, status: 'ACTIVE' }, page),
    renderItem: ({ item }) => <PickedName name={item.name} detail={item.workerCode} />,
    onSelect,
  });
}
