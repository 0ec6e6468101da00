import { showSheet } from '@/components/overlay/Sheet';
import { type AccountsetPickerOptions, AccountsetPickerSheet } from './AccountsetPickerSheet';

/** Lets the user choose one of several account sets. */
export const showAccountsetPickerSheet = (options: AccountsetPickerOptions) =>
  showSheet(<AccountsetPickerSheet {...options} />);
