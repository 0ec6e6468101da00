import { SlideModal } from '@/components/overlay/SlideModal';
import { PickerModal, type PickerOptions } from './PickerModal';

/** Opens the sheet in which the user chooses one or several records of a list. */
export function showPickerModal<T>({
  maskClosable = false,
  ...options
}: PickerOptions<T> & { /** A tap beside the sheet closes it. */ maskClosable?: boolean }) {
  return SlideModal.show(<PickerModal {...options} />, { slideModalType: 'bottom', maskClosable });
}
