import { showSupplierPicker } from '@/components/picker/showSupplierPicker';
import type { ChoiceField } from './report/ReportDescription';

/** Reports on purchases can be about one supplier. */
export const supplierChoice: ChoiceField = {
  label: '供应商',
  all: '全部供应商',
  icon: 'store',
  showPicker: choose =>
    showSupplierPicker({ onSelect: ({ id, supplierName }) => choose({ id, name: supplierName }) }),
};
