import { SlideModal } from '@/components/overlay/SlideModal';
import { PickerModal, type PickerOptions } from './PickerModal';
import { Selection } from './Selection';

const idOf = (item: unknown) => String((item as { id?: unknown }).id ?? '');

/** Opens the sheet in which the user chooses one or several records of a list. */
export function showPickerModal<T>({
  maskClosable = false,
  keyExtractor = idOf,
  initialSelected,
  ...options
}: PickerOptions<T> & { /** A tap beside the sheet closes it. */ maskClosable?: boolean }) {
  const selection = new Selection(keyExtractor, initialSelected);
  return SlideModal.show(<PickerModal {...options} selection={selection} />, {
    slideModalType: 'bottom',
    maskClosable,
    form: selection,
  });
}
