import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { CardButton } from '@/components/basic/CardButton';
import { EmptyView } from '@/components/basic/EmptyView';
import { useFault } from '@/components/form/FormPlaces';
import { FieldColumns } from '@/components/material/FieldColumns';
import { NumberCell } from '@/components/material/NumberCell';
import { RemarkCell } from '@/components/material/RemarkCell';
import type { AccessoryEditorScreenStore } from './AccessoryEditorScreenStore';
import { nameOfSpec, type SpecLine } from './accessoryDraft';
import { wrongAmount } from './materialDraft';
import { RemoveButton } from './RemoveButton';
import { RemovedSkus } from './RemovedSkus';

type Props = { store: AccessoryEditorScreenStore };

/** What an accessory comes in, by size and colour, typed into a table. */
export const SpecSection = observer(({ store }: Props) => {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { form } = store;
  const { draft, errors } = form.editor;
  const active = draft.skus.filter(({ isDisabled }) => !isDisabled);
  const [columns] = useState(() => new FieldColumns());
  columns.rows = active.map(({ key }) => key);
  const titles = [t('accessoryEditor.field.spec'), t('terms.color'), t('terms.price')];
  return (
    <>
      <Card
        title={t('accessoryEditor.step3')}
        titleExtra={
          <CardButton label={`+ ${t('accessoryEditor.sku.addSku')}`} onPress={() => store.addSku()} />
        }
      >
        {active.length ? (
          <View style={styles.table}>
            <View style={styles.line}>
              {titles.map(title => (
                <Text key={title} style={styles.title}>
                  {title}
                </Text>
              ))}
              <View style={styles.end} />
            </View>
            {active.map((line, at) => (
              <Line
                key={line.key}
                store={store}
                line={line}
                number={at + 1}
                columns={columns}
                errorText={errors.skus && wrongAmount(line.price, t('terms.price'))}
              />
            ))}
          </View>
        ) : (
          <EmptyView title={t('accessoryEditor.sku.emptyHint')} />
        )}
      </Card>
      <RemovedSkus
        title={t('accessoryEditor.sku.disabledSection')}
        lines={draft.skus.filter(({ isDisabled }) => isDisabled)}
        describe={({ spec, color }) => ({ title: `${spec || '—'} / ${color || '—'}` })}
        onEnable={line => form.enableSku(line)}
      />
    </>
  );
});

type LineProps = Props & { line: SpecLine; number: number; columns: FieldColumns; errorText?: string };

const Line = observer(({ store, line, number, columns, errorText }: LineProps) => {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { key, spec, color, price } = line;
  const [specs, colors, prices] = useMemo(
    () => ['spec', 'color', 'price'].map(column => columns.of(column, key)),
    [columns, key],
  );
  const place = useFault(!!errorText);
  const cell = (title: string) => `${title} ${number}`;
  return (
    <>
      <View ref={place} style={styles.line}>
        <View style={styles.cell}>
          <RemarkCell
            label={cell(t('accessoryEditor.field.spec'))}
            placeholder={t('accessoryEditor.field.specPlaceholder')}
            value={spec}
            column={specs}
            onChange={typed => store.typeSku(line, { spec: typed })}
          />
        </View>
        <View style={styles.cell}>
          <RemarkCell
            label={cell(t('terms.color'))}
            placeholder={t('terms.color')}
            value={color}
            column={colors}
            onChange={typed => store.typeSku(line, { color: typed })}
          />
        </View>
        <View style={styles.cell}>
          <NumberCell
            label={cell(t('terms.price'))}
            value={price}
            column={prices}
            onChange={typed => store.typeSku(line, { price: typed })}
          />
        </View>
        <View style={styles.end}>
          <RemoveButton name={nameOfSpec(line)} onPress={() => store.form.removeSku(line)} />
        </View>
      </View>
      {!!errorText && (
        <Text role="alert" style={styles.error}>
          {errorText}
        </Text>
      )}
    </>
  );
});

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    table: { gap: spacing.sm, paddingHorizontal: spacing.base, paddingVertical: spacing.sm },
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    title: { ...text.sm, flex: 1, textAlign: 'center', color: colors.textSecondary },
    cell: { flex: 1, minWidth: 0 },
    end: { width: 34 },
    error: { ...text.sm, textAlign: 'right', color: colors.danger },
  });
