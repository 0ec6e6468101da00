import { t } from '@/app/i18n/i18n';
import type { SubmitOptions } from '@/components/load/submit';

/** How a master record is disabled, or enabled again, wherever that is offered. */
export const switchOver = (name: string, disables: boolean) =>
  ({
    ask: { title: t(disables ? 'common.confirmDisable' : 'common.confirmEnable', { name }) },
    busy: '',
    success: t(disables ? 'common.disableSuccess' : 'common.enableSuccess'),
    seconds: 1.5,
    failed: t(disables ? 'common.disableFailed' : 'common.enableFailed'),
  }) satisfies SubmitOptions<unknown>;
