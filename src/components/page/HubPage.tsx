/*
 * Draws groups of tiles under their own headings, in one scrolling column on a `Page` that has no
 * left item.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { Section } from '@/components/basic/Section';
import { type Entry, Tiles } from '@/components/basic/Tiles';
import { Page } from './Page';

/**
 * The title also serves as the React key of its section, so it must differ from the others on the
 * same page.
 */
type HubSection = { title: string; entries: Entry[] };

/** A tab that leads to the screens of one field of work. */
export function HubPage({ title, sections }: { title: string; sections: HubSection[] }) {
  return (
    <Page title={title} leftItemHidden>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {sections.map(section => (
          <Section key={section.title} title={section.title}>
            <Tiles entries={section.entries} />
          </Section>
        ))}
      </ScrollView>
    </Page>
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: 24 } });
