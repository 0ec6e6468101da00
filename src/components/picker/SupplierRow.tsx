import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { MaterialType } from '@/api/records';
import { SupplierApi } from '@/api/SupplierApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useFocus, useNavigation } from '@/app/navigation/useNavigation';
import { useGlobalData } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Touch } from '@/components/basic/Touch';
import { FieldRow, type FieldRowProps } from '@/components/form/FieldRow';
import { readFirst } from '@/components/load/readFirst';
import { AppEvents, useAppEvent } from '@/components/message/AppEvents';
import { nameOrId } from '@/components/values/nameOrId';
import { showSupplierPicker } from './showSupplierPicker';

type Props = Pick<FieldRowProps, 'required' | 'errorText' | 'isLast' | 'placeholder'> & {
  /** What the supplier has to deliver. */
  type: MaterialType;
  supplierId?: number | null;
  supplierName?: string | null;
  /** Told of a supplier that was picked or added, and of a new name that the chosen one was given. */
  onChange: (supplierId: number, supplierName: string) => void;
  /** The supplier can be opened but not replaced. */
  isFixed?: boolean;
};

/** The supplier of a form: the name opens the supplier, the rest of the row picks one or adds a new one. */
export function SupplierRow({ type, supplierId, supplierName, onChange, isFixed, ...row }: Props) {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { isInFront, push } = useNavigation();
  const api = useGlobalData(SupplierApi);
  // What this row itself has opened above its screen: others below it may wait for a supplier, too.
  const opened = useRef<'new' | 'chosen'>(undefined);
  const chosen = useRef(supplierId);
  chosen.current = supplierId;

  useAppEvent(AppEvents.supplierCreated, created => {
    if (opened.current !== 'new' || !created.id) return;
    if (!created.type || created.type.includes(type)) onChange(created.id, created.name);
  });

  useFocus(() => {
    if (opened.current === 'chosen' && supplierId) followName(supplierId);
    opened.current = undefined;
  });

  const followName = async (id: number) => {
    const name = (await api.getSupplierById(id).catch(() => undefined))?.supplierName;
    // Another one may have been picked meanwhile.
    if (name && name !== supplierName && chosen.current === id) onChange(id, name);
  };

  const add = (name: string) => {
    opened.current = 'new';
    push('SupplierEditor', { mode: 'create', prefilledName: name, prefilledType: [type] });
  };

  const pick = () =>
    showSupplierPicker({
      supplierType: type,
      allowQuickAdd: true,
      onQuickAdd: add,
      onSelect: ({ id, supplierName = '' }) => onChange(id, supplierName),
    });

  const open = (id: number) =>
    readFirst(
      () => api.getSupplierById(id),
      supplier => {
        if (!isInFront()) return;
        opened.current = 'chosen';
        push('SupplierEditor', { mode: 'edit', supplier: { ...supplier, id } });
      },
    );

  const label = t('terms.supplier');
  if (!supplierId || !supplierName || supplierName === '-')
    return (
      <FieldRow
        {...row}
        label={label}
        value={isFixed ? supplierName : nameOrId(supplierName, supplierId)}
        placeholder={isFixed ? '-' : (row.placeholder ?? t('common.pleaseSelect'))}
        onPress={isFixed ? undefined : pick}
      />
    );
  // Two targets side by side: one within the other would be out of reach for screen readers.
  return (
    <View style={[styles.row, row.isLast && styles.last]}>
      <Touch
        aria-label={`${t('common.pleaseSelect')} ${label}`}
        onPress={isFixed ? undefined : pick}
        style={styles.pick}
      >
        <Text style={styles.label}>
          {label}
          {row.required && <Text style={styles.mark}> *</Text>}
        </Text>
      </Touch>
      <Touch role="link" onPress={() => open(supplierId)} style={styles.open}>
        <Text style={styles.name}>{supplierName}</Text>
        <Text aria-hidden style={styles.name}>
          ›
        </Text>
      </Touch>
    </View>
  );
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      minHeight: 48,
      borderBottomWidth: 1,
      borderBottomColor: colors.divider,
      backgroundColor: colors.bgCard,
    },
    last: { borderBottomWidth: 0 },
    pick: { flexGrow: 1, minWidth: 96, justifyContent: 'center', paddingLeft: spacing.base },
    label: { ...text.md, color: colors.textSecondary },
    mark: { color: colors.danger },
    open: {
      flexShrink: 1,
      minWidth: 44,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'flex-end',
      gap: spacing.xs,
      paddingHorizontal: spacing.base,
      paddingVertical: spacing.sm,
    },
    name: { ...text.md, flexShrink: 1, textAlign: 'right', color: colors.textLink },
  });
