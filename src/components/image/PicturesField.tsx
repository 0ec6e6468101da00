import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import type { Form } from '@/components/form/draft';
import { useFault } from '@/components/form/FormPlaces';
import { ImageUpload, type ImageUploadProps } from './ImageUpload';
import { isUploading, type PicturesDraft, picturesText } from './uploadItems';

type Props = Omit<ImageUploadProps, 'value' | 'onChange'> & { form: Form<PicturesDraft> };

/** The pictures of a form. One that is on its way, or that could not be sent, is an entry like any other. */
export const PicturesField = observer(({ form, ...upload }: Props) => {
  const styles = useStyles(createStyles);
  const errorText = form.errors?.pictures;
  const place = useFault(!!errorText);
  return (
    <View ref={place} style={styles.field}>
      <ImageUpload
        {...upload}
        value={picturesText(form.draft)}
        onChange={(_, items) =>
          runInAction(() => {
            form.draft.isUploading = isUploading(items);
            form.draft.pictures = items
              .filter(({ status }) => status !== 'uploading')
              .map(({ docId, key }) => (docId ? { key: docId } : { key, isMissing: true }));
            delete form.errors?.pictures;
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
});

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    field: { gap: spacing.sm, padding: spacing.base },
    error: { ...text.sm, color: colors.danger },
  });
