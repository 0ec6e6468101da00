import type { WorkOrderStatus } from '@/api/WorkOrderApi';
import type { ThemeColors } from '@/app/theme/themes';

const colors: Partial<Record<WorkOrderStatus, keyof ThemeColors>> = {
  IN_PROGRESS: 'primary',
  COMPLETED: 'success',
  CANCELLED: 'textTertiary',
};

/** The colour of a status on pictures and progress bars. */
export const workOrderColor = (status: WorkOrderStatus) => colors[status] ?? 'warning';
