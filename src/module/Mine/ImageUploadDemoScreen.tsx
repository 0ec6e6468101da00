/*
 * Puts a department picker and an image upload on one page, each bound to local state, so that
 * what a control hands back can be seen at once. Picking a department keeps the whole object and
 * shows its name in the row. The upload reports its documents as one string, which goes back into
 * the control as its value and is printed in the last section. Both values live in this component
 * alone and are gone once it unmounts.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { Department } from '@/api/CorePlatformApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Section } from '@/components/basic/Section';
import { FieldRow } from '@/components/form/FieldRow';
import { FormPage } from '@/components/form/FormPage';
import { ImageUpload } from '@/components/image/ImageUpload';
import { showDepartmentPicker } from '@/components/picker/showDepartmentPicker';

/** Shows two of the shared form controls at work. */
export function ImageUploadDemoScreen() {
  // Undefined until one is picked; the row then gets no value and has its placeholder to show.
  const [department, setDepartment] = useState<Department>();
  // One string stands for up to five images; whenever it is empty, the last section prints the
  // translated empty text instead.
  const [docIds, setDocIds] = useState('');
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  return (
    <FormPage title={t('demo.imageUpload.title')}>
      <Section title={t('demo.departmentPicker.section')}>
        <FieldRow
          label={t('demo.departmentPicker.label')}
          onPress={() => showDepartmentPicker({ onSelect: setDepartment })}
          isLast
          value={department?.name}
          placeholder={t('common.pleaseSelect')}
        />
      </Section>
      <Section title={t('demo.imageUpload.section')} style={styles.card}>
        <Text style={styles.hint}>{t('demo.imageUpload.hint')}</Text>
        <ImageUpload value={docIds} onChange={setDocIds} maxCount={5} />
      </Section>
      <Section title={t('demo.imageUpload.valueTitle')} style={styles.card}>
        <Text style={styles.value}>{docIds || t('demo.imageUpload.empty')}</Text>
      </Section>
    </FormPage>
  );
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    card: { gap: spacing.md, padding: spacing.base },
    hint: { ...text.sm, color: colors.textTertiary },
    value: { ...text.md, color: colors.textPrimary },
  });
