import { StyleSheet } from 'react-native';
import { KeyboardAwareScrollView } from '@/platform/keyboard';
import { Page, type PageProps } from './Page';

/** A page that scrolls and keeps the focused field above the keyboard. */
export function FormPage({ children, ...page }: PageProps) {
  return (
    <Page {...page}>
      <KeyboardAwareScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        {children}
      </KeyboardAwareScrollView>
    </Page>
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: 24 } });
