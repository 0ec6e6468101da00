import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useFocus } from '@/app/navigation/useNavigation';
import { useLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { Chips } from '@/components/basic/Chips';
import { SteadyRows } from '@/components/list/SteadyRows';
import { LoadFailure } from '@/components/load/LoadFailure';
import type { HomeScreenStore } from './HomeScreenStore';
import { TodoRow } from './TodoRow';

const choices = [
  { status: 'PENDING', label: '待完成' },
  { status: 'DONE', label: '已完成' },
] as const;

/** The user's own tasks. */
export const TodoCard = observer(() => {
  const store = useLocalStore<HomeScreenStore>();
  const styles = useStyles(createStyles);
  const { tasks, todoStatus } = store;
  // The page keeps its length when the other tasks are fewer, else the chips would jump away from the finger.
  const minHeight = useRef(0);
  useFocus(() => {
    minHeight.current = 0;
  });
  return (
    <View
      style={{ minHeight: minHeight.current }}
      onLayout={({ nativeEvent }) => {
        minHeight.current = nativeEvent.layout.height;
      }}
    >
      <Card title="待办事项" titleExtra={tasks && `共 ${tasks.length} 项`} style={!tasks && styles.waiting}>
        <View style={styles.chips}>
          <Chips
            chips={choices.map(({ status, label }) => ({
              key: status,
              label,
              isActive: status === todoStatus,
              onPress: () => store.switchTodoStatus(status),
            }))}
          />
        </View>
        <SteadyRows of={store.todos}>
          {tasks?.map(task => (
            <TodoRow key={task.id} task={task} isDone={todoStatus === 'DONE'} />
          ))}
        </SteadyRows>
        {!tasks?.length && <NoTasks />}
      </Card>
    </View>
  );
});

const NoTasks = observer(() => {
  const store = useLocalStore<HomeScreenStore>();
  const { tasks, todos, todoStatus } = store;
  const styles = useStyles(createStyles);
  const failure = todos.loading.error;
  if (!tasks && failure) return <LoadFailure reason={failure} onRetry={() => store.refresh()} />;
  const emptyText = todoStatus === 'DONE' ? '暂无已完成任务' : '暂无待办';
  return <Text style={styles.note}>{tasks ? emptyText : '加载中…'}</Text>;
});

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    waiting: { flexGrow: 1 },
    chips: { paddingHorizontal: spacing.base },
    note: { ...text.md, padding: spacing.xxxl, textAlign: 'center', color: colors.textTertiary },
  });
