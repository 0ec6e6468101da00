import { observer } from 'mobx-react-lite';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { SegmentedTabs } from '@/components/basic/SegmentedTabs';
import { Page, type PageProps } from '@/components/page/Page';
import { KeyboardAwareScrollView } from '@/platform/keyboard';
import { FormPlaces, FormPlacesContext } from './FormPlaces';

type Tabs = readonly { key: string; label: string }[];

export type FormPageProps = PageProps & {
  /** Lead to the `FormSection`s of these names, and follow the scrolling. */
  tabs?: Tabs;
  /** What is wrong with the entries, by field: whenever it is another object, the first faulty row comes into view. */
  errors?: object;
};

/** A page that scrolls and keeps the focused field above the keyboard. */
export function FormPage({ tabs, errors, children, ...page }: FormPageProps) {
  const scroller = useRef<ComponentRef<typeof KeyboardAwareScrollView>>(null);
  const content = useRef<HostInstance>(null);
  const [places] = useState(() => new FormPlaces(scroller, content));
  useEffect(() => {
    if (errors && Object.values(errors).some(Boolean)) places.goToFirstFault();
  }, [errors, places]);
  return (
    <Page {...page}>
      {tabs && <SectionTabs tabs={tabs} places={places} />}
      <KeyboardAwareScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        scrollEventThrottle={100}
        onScroll={tabs && (({ nativeEvent }) => places.scrolled(nativeEvent))}
      >
        <View ref={content} style={styles.rows}>
          <FormPlacesContext value={places}>{children}</FormPlacesContext>
        </View>
      </KeyboardAwareScrollView>
    </Page>
  );
}

const SectionTabs = observer(({ tabs, places }: { tabs: Tabs; places: FormPlaces }) => (
  <SegmentedTabs
    tabs={tabs}
    selected={places.shown || tabs[0].key}
    onSelect={section => places.goTo(section)}
  />
));

const styles = StyleSheet.create({ content: { paddingBottom: 24 }, rows: { flexGrow: 1 } });
