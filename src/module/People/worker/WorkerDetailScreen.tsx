import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { EditorPage } from '@/components/editor/EditorPage';
import { ChoiceRow } from '@/components/form/ChoiceRow';
import { FieldRow } from '@/components/form/FieldRow';
import { MobileRow } from '../MobileRow';
import { WorkerForm } from './WorkerForm';
import { NameRow, SkillsRow, TypeRow } from './WorkerRows';

const WorkerDetail = observer(() => {
  const form = useLocalStore<WorkerForm>();
  const { worker } = useParams<'WorkerDetail'>();
  const navigation = useNavigation();
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { editor } = form;
  return (
    <EditorPage
      title="工人详情"
      form={editor}
      id={worker.id}
      rightItem="保存"
      onRightItemClick={() => form.save(navigation)}
    >
      <Card>
        <NameRow />
        <FieldRow label="工号" value={editor.saved?.workerCode} placeholder="—" />
        <MobileRow form={editor} field="phone" required />
        <TypeRow />
      </Card>
      <Card>
        <ChoiceRow
          form={editor}
          field="status"
          label="状态"
          options={[
            { label: '在职', value: 'ACTIVE', color: colors.textSuccess },
            { label: '已停用', value: 'INACTIVE', color: colors.danger },
          ]}
          isLast
        />
      </Card>
      <Card>
        <FieldRow label="班组" value={editor.saved?.workGroupName} placeholder="—" />
        <SkillsRow placeholder="请选择工序" />
      </Card>
      <Text style={styles.note}>班组绑定暂在 PC 端维护</Text>
    </EditorPage>
  );
});

export const WorkerDetailScreen = withLocalStore(WorkerDetail, WorkerForm);

const createStyles = ({ colors, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    note: {
      ...text.sm,
      marginHorizontal: spacing.base,
      marginTop: spacing.md,
      padding: spacing.md,
      borderRadius: radius.md,
      color: colors.textWarning,
      backgroundColor: colors.warningLight,
    },
  });
