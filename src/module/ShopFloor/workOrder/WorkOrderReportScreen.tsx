import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import type { ReportableItem } from '@/api/WorkOrderApi';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { EmptyView } from '@/components/basic/EmptyView';
import { StatusTag } from '@/components/basic/StatusTag';
import { Touch } from '@/components/basic/Touch';
import { EditorPage } from '@/components/editor/EditorPage';
import { TextField } from '@/components/form/TextField';
import { qtyOf, sumQty } from '@/components/values/quantity';
import { PieceRow } from '../pieces/PieceRow';
import { pieceNumber } from '../pieces/pieceStatus';
import { TitleButton } from '../pieces/TitleButton';
import { FigureTable } from './FigureTable';
import { WorkHead } from './WorkHead';
import { WorkOrderReportScreenStore } from './WorkOrderReportScreenStore';

const WorkOrderReport = observer(() => {
  const store = useLocalStore<WorkOrderReportScreenStore>();
  const { id } = useParams<'WorkOrderReport'>();
  return (
    <EditorPage title="报工" form={store.editor} id={id} footer={<Footer />}>
      {store.editor.saved && <Pieces />}
    </EditorPage>
  );
});

export const WorkOrderReportScreen = withLocalStore(WorkOrderReport, WorkOrderReportScreenStore);

const Pieces = observer(() => {
  const store = useLocalStore<WorkOrderReportScreenStore>();
  const { editor, open, ticked } = store;
  const { work, pieces } = editor.saved as NonNullable<typeof editor.saved>;
  const isAll = ticked.length === open.length;
  const reportedQty = sumQty(
    pieces,
    piece => qtyOf(piece.reportedQualifiedQty) + qtyOf(piece.reportedDefectiveQty),
  );
  return (
    <>
      <WorkHead work={work} worker="工人">
        <FigureTable
          isLarge
          figures={[
            ['计划', qtyOf(work.planQty)],
            ['已报', reportedQty],
            ['未报', open.length, 'textLink'],
          ]}
        />
      </WorkHead>
      <Card
        title={open.length ? `已选 ${ticked.length}/${open.length}` : undefined}
        titleExtra={<TitleButton label={isAll ? '清空' : '全选'} onPress={() => store.tickAll(!isAll)} />}
      >
        {pieces.length === 0 && <EmptyView title="暂无件码" />}
        {pieces.map((piece, at) => (
          <Piece key={piece.id} piece={piece} at={at} />
        ))}
      </Card>
    </>
  );
});

const Piece = observer(({ piece, at }: { piece: ReportableItem; at: number }) => {
  const store = useLocalStore<WorkOrderReportScreenStore>();
  const styles = useStyles(createStyles);
  const { id, reported = false } = piece;
  const isTicked = !reported && store.ticked.includes(id);
  const { isDefective, defectReason } = store.markOf(id);
  return (
    <PieceRow
      name={piece.itemCode}
      detail={pieceNumber(piece, at)}
      isTicked={isTicked}
      onTick={() => store.tick(id)}
      isDone={reported}
      end={
        (reported && <StatusTag tone="success" label={reportedAs(piece)} />) ||
        (isTicked && (
          <View style={styles.marks}>
            <Mark
              label="合格"
              isChosen={!isDefective}
              onPress={() => store.mark(id, { isDefective: false, defectReason: '' })}
            />
            <Mark
              label="不良"
              isBad
              isChosen={isDefective}
              onPress={() => store.mark(id, { isDefective: true })}
            />
          </View>
        )) || <Text style={styles.fact}>未选中</Text>
      }
    >
      {isTicked && isDefective && (
        <TextField
          aria-label={`${piece.itemCode} 不良原因`}
          placeholder="不良原因（可选）"
          maxLength={200}
          value={defectReason}
          onChangeText={text => store.mark(id, { defectReason: text })}
          style={styles.reason}
        />
      )}
    </PieceRow>
  );
});

/** "已报 合1": the kinds in which something was reported. */
const reportedAs = ({ reportedQualifiedQty, reportedDefectiveQty }: ReportableItem) =>
  [
    '已报',
    qtyOf(reportedQualifiedQty) > 0 && `合${reportedQualifiedQty}`,
    qtyOf(reportedDefectiveQty) > 0 && `不${reportedDefectiveQty}`,
  ]
    .filter(Boolean)
    .join(' ');

type MarkProps = { label: string; isBad?: boolean; isChosen: boolean; onPress: () => void };

function Mark({ label, isBad = false, isChosen, onPress }: MarkProps) {
  const styles = useStyles(createStyles);
  return (
    <Touch aria-pressed={isChosen} onPress={onPress} style={styles.markArea}>
      <View style={[styles.mark, isChosen && (isBad ? styles.bad : styles.good)]}>
        <Text style={[styles.markLabel, isChosen && styles.chosenLabel]}>{label}</Text>
      </View>
    </Touch>
  );
}

const Footer = observer(() => {
  const store = useLocalStore<WorkOrderReportScreenStore>();
  const navigation = useNavigation();
  const styles = useStyles(createStyles);
  const { editor, ticked, defectiveQty } = store;
  if (!editor.saved) return null;
  const { wage } = store;
  return (
    <>
      <View style={styles.summary}>
        <Text style={styles.fact}>
          {`本次：合格 ${ticked.length - defectiveQty}`}
          <Text style={defectiveQty > 0 && styles.badText}>{` / 不良 ${defectiveQty}`}</Text>
          {` · 共 ${ticked.length} 件`}
        </Text>
        {!!wage && <Text style={styles.wage}>{`预计工资 ¥${wage}`}</Text>}
      </View>
      <ActionBar>
        <Button
          label={`确认报工（${ticked.length}）`}
          disabled={ticked.length === 0}
          onPress={() => store.report(navigation)}
        />
      </ActionBar>
    </>
  );
});

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    marks: { flexDirection: 'row' },
    markArea: { minWidth: 52, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    mark: {
      minWidth: 46,
      minHeight: 30,
      justifyContent: 'center',
      borderRadius: radius.full,
      backgroundColor: colors.bgPage,
    },
    markLabel: { ...text.sm, textAlign: 'center', color: colors.textSecondary },
    chosenLabel: { fontWeight: fontWeight.semibold, color: 'white' },
    good: { backgroundColor: colors.success },
    bad: { backgroundColor: colors.danger },
    badText: { color: colors.textDanger },
    reason: {
      flex: 0,
      marginBottom: spacing.md,
      paddingHorizontal: spacing.md,
      borderRadius: radius.md,
      backgroundColor: colors.bgPage,
    },
    summary: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      columnGap: spacing.md,
      paddingHorizontal: spacing.base,
      paddingTop: spacing.sm,
      backgroundColor: colors.bgCard,
    },
    fact: { ...text.sm, color: colors.textSecondary },
    wage: { ...text.sm, fontWeight: fontWeight.semibold, color: colors.textLink },
  });
