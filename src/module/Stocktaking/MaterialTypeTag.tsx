import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { StatusTag } from '@/components/basic/StatusTag';
import { materialTypeOf } from '@/components/material/materialKind';

/** Whether fabric is counted or accessories; nothing where the server does not say. */
export function MaterialTypeTag({ type }: { type: unknown }) {
  const { t } = useI18n();
  if (!type) return null;
  return materialTypeOf(type) === 'FABRIC' ? (
    <StatusTag tone="primary" label={t('stocktaking.common.materialTypeFabric')} />
  ) : (
    <StatusTag tone="purple" label={t('stocktaking.common.materialTypeAccessory')} />
  );
}
