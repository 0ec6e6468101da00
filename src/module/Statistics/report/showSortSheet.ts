/*
 * Shows the sort orders in an action sheet and passes on a newly picked one.
 */
import { showActionSheetWithOptions } from '@/components/overlay/showActionSheetWithOptions';
import type { ReportSortOption } from './ReportStore';

type Options = {
  title: string;
  /**
   * Has to be the very object from `options`: both the mark and the check before `onPick` compare
   * by identity.
   */
  current: ReportSortOption;
  options: readonly ReportSortOption[];
  onPick: (option: ReportSortOption) => void;
};

/** Offers the orders of a report; the one in force is marked. */
export const showSortSheet = ({ title, current, options, onPick }: Options) =>
  showActionSheetWithOptions(
    {
      title,
      options: options.map(option => `${option === current ? '✓ ' : '   '}${option.label}`),
      cancelText: '取消',
    },
    index => options[index] !== current && onPick(options[index]),
  );
