import { t } from '@/app/i18n/i18n';
import { showActionSheetWithOptions } from './showActionSheetWithOptions';

export type Action = { label: string; run: () => void };

/** Offers a few actions; the chosen one runs when the sheet has gone. */
export const showActions = (title: string, actions: Action[]) =>
  showActionSheetWithOptions(
    { title, options: actions.map(({ label }) => label), cancelText: t('common.cancel') },
    index => actions[index].run(),
  );
