/*
 * Connects an image upload to the draft field that holds its picture ids, and puts the field's
 * error beneath it. A change in the upload is written to the draft in one action, which also
 * removes the error. As an observer, the component then renders again from the draft, so the draft
 * and not the component holds the state.
 */
import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { ImageUpload, type ImageUploadProps } from '@/components/image/ImageUpload';
import { isUploading } from '@/components/image/uploadItems';
import type { Form, TextFieldOf } from './draft';
import { useFault } from './FormPlaces';

type Props<Draft> = Omit<ImageUploadProps, 'value' | 'onChange'> & {
  form: Form<Draft>;
  /** Holds the ids of the pictures, joined by ",". */
  field: TextFieldOf<Draft>;
};

/**
 * The pictures of a form. The draft's `isUploading` tells that one is on its way: nothing is saved meanwhile,
 * and leaving asks.
 */
function PicturesFieldView<Draft extends { isUploading: boolean }>({ form, field, ...upload }: Props<Draft>) {
  const styles = useStyles(createStyles);
  const errorText = form.errors?.[field];
  const place = useFault(!!errorText);
  return (
    <View ref={place} style={styles.field}>
      <ImageUpload
        {...upload}
        value={form.draft[field] as string}
        onChange={(ids, items) =>
          runInAction(() => {
            // Ids and flag change in the same action, so no reaction sees new ids beside an
            // outdated `isUploading`. The flag is worked out anew from the items at each change,
            // so it also goes back to false here.
            Object.assign(form.draft, { [field]: ids, isUploading: isUploading(items) });
            delete form.errors?.[field];
          })
        }
      />
      {!!errorText && (
        <Text role="alert" style={styles.error}>
          {errorText}
        </Text>
      )}
    </View>
  );
}

export const PicturesField = observer(PicturesFieldView) as typeof PicturesFieldView;

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    field: { gap: spacing.sm, padding: spacing.base },
    error: { ...text.sm, color: colors.danger },
  });
