import { SlideModal } from '@/components/overlay/SlideModal';
import { type DatePickerOptions, DatePickerPanel } from './DatePickerPanel';

/** Lets the user pick a day. */
export const showDatePickerModal = (options: DatePickerOptions) =>
  SlideModal.show(<DatePickerPanel {...options} />, { slideModalType: 'bottom', maskClosable: false });
