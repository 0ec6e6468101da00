import type { ReactNode } from 'react';
import type { ScheduleVO } from '@/api/ScheduleVO';
import { useNavigation } from '@/app/navigation/useNavigation';
import { StatusTag, type Tone } from '@/components/basic/StatusTag';
import { SchedulingCard } from './SchedulingCard';
import { SCHEDULE_STATUS_LABEL } from './scheduleStatus';

type Props = {
  schedule: ScheduleVO;
  tone: Tone;
  /** Stands before the code of the production order, if there is one. */
  orderLabel: string;
  action?: ReactNode;
};

/** A schedule in a list; a press opens it. */
export function ScheduleCard({ schedule, tone, orderLabel, action }: Props) {
  const { navigate } = useNavigation();
  const { scheduleId, status, styleCode, styleName, planQty, planDeliveryDate, productionOrderCode } =
    schedule;
  return (
    <SchedulingCard
      imageUrl={schedule.styleImageUrl}
      title={schedule.scheduleCode}
      tag={<StatusTag tone={tone} label={SCHEDULE_STATUS_LABEL[status] ?? ''} />}
      name={`${styleCode} · ${styleName}`}
      figures={`计划数 ${planQty} · 交期 ${planDeliveryDate ?? '-'}`}
      hint={productionOrderCode && `${orderLabel}：${productionOrderCode}`}
      action={action}
      onPress={() => navigate('ScheduleDetail', { scheduleId })}
    />
  );
}
