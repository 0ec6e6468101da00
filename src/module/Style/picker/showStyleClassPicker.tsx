import { t } from '@/app/i18n/i18n';
import { showSheet } from '@/components/overlay/Sheet';
import { StyleClassTreePicker, type StyleClassTreePickerProps } from './StyleClassTreePicker';

/** Lets the user choose what kind of garment a style is. */
export const showStyleClassPicker = (options: StyleClassTreePickerProps) =>
  showSheet(<StyleClassTreePicker {...options} />, {
    maskClosable: false,
    label: t('styleClassPicker.title'),
  });
