import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Touch } from '@/components/basic/Touch';
import { FieldRow } from '@/components/form/FieldRow';
import { NumberField } from '@/components/form/NumberField';
import { SwitchRow } from '@/components/form/SwitchRow';
import { showWordPicker } from '@/components/picker/showWordPicker';
import { useWords } from '@/components/values/useEnumOptions';
import { alert } from '@/platform/alert';
import type { AnyMaterialForm } from './MaterialForm';
import { needsRate, purchaseUnitOf } from './unitConversion';

type Props = {
  form: AnyMaterialForm;
  /** Stands as long as nobody types a rate. */
  automaticRate?: string;
  /** Explains where that comes from. */
  help?: { title: string; text: string };
  isLast?: boolean;
};

/** In which unit a material is used, and in which it is bought if that is another. */
export const UnitRows = observer(({ form, isLast, ...rate }: Props) => {
  const { t } = useI18n();
  const { kind, units, unitLabels: labels } = form;
  const { draft } = form.editor;
  useWords(units);
  const row = (label: string, unit: number | undefined, onSelect: (unit: number) => void) => ({
    label,
    value: form.unitName(unit),
    placeholder: t('common.pleaseSelect'),
    onPress: () =>
      showWordPicker({
        title: label,
        words: units,
        value: unit,
        onSelect: ({ value }) => onSelect(Number(value)),
      }),
  });
  const bought = purchaseUnitOf(draft);
  return (
    <>
      <SwitchRow
        label={t(`${kind}Editor.field.unitConversion`)}
        value={!!draft.converts}
        onChange={converts => form.setConverts(converts)}
      />
      {draft.converts && (
        <>
          <FieldRow {...row(labels.purchaseUnit, bought, unit => form.setPurchaseUnit(unit))} />
          <RateRow
            {...rate}
            form={form}
            label={labels.conversionRate}
            placeholder={t(`${kind}Editor.field.conversionRatePlaceholder`)}
            units={`${form.unitName(draft.unit)}/${form.unitName(bought)}`}
          />
        </>
      )}
      <FieldRow {...row(labels.unit, draft.unit, unit => form.setUnit(unit))} isLast={isLast} />
    </>
  );
});

type RateProps = Pick<Props, 'form' | 'automaticRate' | 'help'> & {
  label: string;
  placeholder: string;
  units: string;
};

const RateRow = observer(({ form, label, placeholder, units, automaticRate, help }: RateProps) => {
  const styles = useStyles(createStyles);
  const { textPrimary } = useTheme().colors;
  const { editor } = form;
  if (!needsRate(editor.draft)) return <FieldRow label={label} value="1" />;
  return (
    <FieldRow label={label} required errorText={editor.errors.conversionRate}>
      <NumberField
        value={editor.draft.conversionRate}
        onChangeText={conversionRate => editor.set({ conversionRate })}
        placeholder={automaticRate || placeholder}
        {...(automaticRate && { placeholderTextColor: textPrimary })}
      />
      <Text style={styles.units}>{units}</Text>
      {help && (
        <Touch aria-label={help.title} onPress={() => alert(help.title, help.text)} style={styles.help}>
          <Text style={styles.mark}>?</Text>
        </Touch>
      )}
    </FieldRow>
  );
});

const createStyles = ({ colors, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    units: { ...text.md, marginLeft: spacing.sm, color: colors.textSecondary },
    help: {
      width: 44,
      height: 44,
      marginVertical: -6,
      marginRight: -12,
      alignItems: 'center',
      justifyContent: 'center',
    },
    mark: {
      ...text.sm,
      minWidth: 22,
      borderWidth: 1,
      borderColor: colors.textTertiary,
      borderRadius: radius.full,
      textAlign: 'center',
      color: colors.textSecondary,
    },
  });
