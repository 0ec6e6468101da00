import { ProcessScope } from '@/api/StocktakingApi';
import type { Translate } from '@/app/i18n/i18n';

export const scopeText = (scope: unknown, t: Translate) =>
  t(Number(scope) === ProcessScope.FULL ? 'stocktaking.common.scopeFull' : 'stocktaking.common.scopePartial');
