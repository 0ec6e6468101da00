import { observer } from 'mobx-react-lite';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { useLeaveGuard } from '@/components/editor/useLeaveGuard';
import { FieldRow } from '@/components/form/FieldRow';
import { RecordPage } from '@/components/record/RecordPage';
import { PieceList } from '../pieces/PieceList';
import { TitleButton } from '../pieces/TitleButton';
import { toggled } from '../pieces/ticks';
import { showWorkerPicker } from './showWorkerPicker';
import { WorkHead } from './WorkHead';
import { WorkOrderTransferScreenStore } from './WorkOrderTransferScreenStore';

const WorkOrderTransfer = observer(() => {
  const store = useLocalStore<WorkOrderTransferScreenStore>();
  const { id } = useParams<'WorkOrderTransfer'>();
  const navigation = useNavigation();
  const { editor, itemIds } = store;
  const { worker } = editor.draft;
  useLeaveGuard(editor);
  return (
    <RecordPage
      title="转工"
      record={editor.record}
      id={id}
      footer={() => (
        <ActionBar>
          <Button label="确认转工" disabled={!worker} onPress={() => store.transfer(navigation)} />
        </ActionBar>
      )}
    >
      {({ work, pieces }) => {
        const isAll = itemIds.length === pieces.length;
        return (
          <>
            <WorkHead work={work} worker="原工人" />
            <Card>
              <FieldRow
                label="转给工人"
                required
                value={worker && [worker.name, worker.workerCode].filter(Boolean).join(' · ')}
                placeholder="选择目标工人"
                onPress={() =>
                  showWorkerPicker(({ id, name, workerCode }) =>
                    editor.set({ worker: { id, name, workerCode } }),
                  )
                }
                isLast
              />
            </Card>
            <PieceList
              title="选择要转的件码（不选 = 全部转）"
              titleExtra={
                pieces.length > 0 && (
                  <TitleButton
                    label={isAll ? '取消全选' : '全选'}
                    onPress={() => store.choose(isAll ? [] : pieces.map(piece => piece.id))}
                  />
                )
              }
              pieces={pieces}
              ticked={itemIds}
              onTick={piece => store.choose(toggled(itemIds, piece))}
            />
          </>
        );
      }}
    </RecordPage>
  );
});

export const WorkOrderTransferScreen = withLocalStore(WorkOrderTransfer, WorkOrderTransferScreenStore);
