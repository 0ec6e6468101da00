import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { FieldRow } from '@/components/form/FieldRow';
import { RightAlignedTextInput } from '@/components/form/RightAlignedTextInput';
import { Swatch } from './Swatch';
import { isHex, UNKNOWN_COLOR } from './swatches';

type Props = {
  value: string;
  onChange: (text: string) => void;
  errorText?: string;
  /** Stands before the value, such as a button. */
  children?: ReactNode;
};

/** A colour as a text to type, and what it looks like. */
export function ColorValueRow({ value, onChange, errorText, children }: Props) {
  const { t } = useI18n();
  return (
    <FieldRow label={t('fabricEditor.color.colorHex')} errorText={errorText}>
      <View style={styles.controls}>
        <View style={styles.beside}>{children}</View>
        <View style={styles.value}>
          <RightAlignedTextInput
            value={value}
            onChangeText={onChange}
            placeholder={t('fabricEditor.color.hexPlaceholder')}
            autoCapitalize="characters"
            autoCorrect={false}
            maxLength={7}
          />
          <View style={styles.preview}>
            <Swatch size={32} color={isHex(value) ? value : UNKNOWN_COLOR} />
          </View>
        </View>
      </View>
    </FieldRow>
  );
}

const styles = StyleSheet.create({
  controls: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end' },
  // Enough for the whole value; on a narrow screen it stands below what is beside it.
  value: { flexGrow: 1, flexBasis: 130, flexDirection: 'row', alignItems: 'center' },
  // As high as a finger without making the row higher.
  beside: { marginVertical: -6 },
  preview: { marginLeft: 8 },
});
