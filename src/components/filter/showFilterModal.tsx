import { t } from '@/app/i18n/i18n';
import { SlideModal } from '@/components/overlay/SlideModal';
import { FilterModal, type FilterModalOptions } from './FilterModal';

/** Opens the sheet in which a list's filter is edited. */
export const showFilterModal = <Value extends object>(options: FilterModalOptions<Value>) =>
  SlideModal.show(<FilterModal {...options} />, {
    slideModalType: 'right',
    label: t('productionOrder.filter.title'),
  });
