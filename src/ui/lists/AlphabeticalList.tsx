import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { PowerScroll } from './PowerScroll';

interface Labeled {
  id: string;
  label: string;
}

interface LetteredListProps<Item extends Labeled> {
  items: readonly Item[];
  renderItem(item: Item, isLastOfSection: boolean): ReactElement;
  /** Passed to `FlashList`, which re-renders the rows when this value changes. */
  extraData?: unknown;
  /** Returns the screen reader texts for a section's letter. */
  describeSection(letter: string): { accessibilityLabel: string; accessibilityHint: string };
}

/** Returns each first letter followed by its items. Letters are sorted by code point, and items by label. */
function groupByLetter<Item extends Labeled>(items: readonly Item[]): (string | Item)[] {
  const sections = new Map<string, Item[]>();
  for (const item of items) {
    const [letter = ''] = item.label;
    sections.set(letter, [...(sections.get(letter) ?? []), item]);
  }
  return [...sections]
    .sort(([one], [other]) => (one.codePointAt(0) ?? 0) - (other.codePointAt(0) ?? 0))
    .flatMap(([letter, section]) => [letter, ...section.sort((one, other) => one.label.localeCompare(other.label))]);
}

/** List with a sticky heading for each first letter, and a letter index at the side. */
export function AlphabeticalList<Item extends Labeled>({
  items,
  renderItem,
  extraData,
  describeSection,
}: LetteredListProps<Item>) {
  const list = useRef<FlashListRef<string | Item>>(null);
  const entries = groupByLetter(items);
  const letterIndices = entries.flatMap((entry, index) => (typeof entry === 'string' ? index : []));
  return (
    <View style={styles.list}>
      <FlashList
        ref={list}
        data={entries}
        extraData={extraData}
        keyExtractor={(entry) => (typeof entry === 'string' ? `section-${entry}` : entry.id)}
        getItemType={(entry) => (typeof entry === 'string' ? 'section' : 'row')}
        renderItem={({ item: entry, index }) =>
          typeof entry === 'string' ? (
            <View accessible accessibilityRole="header" {...describeSection(entry)} style={styles.section}>
              <TextComponent h4 bold black>
                {entry}
              </TextComponent>
            </View>
          ) : (
            renderItem(entry, typeof (entries[index + 1] ?? '') === 'string')
          )
        }
        stickyHeaderIndices={letterIndices}
        stickyHeaderConfig={STICKY_HEADERS}
        contentContainerStyle={styles.content}
      />
      <PowerScroll
        labels={letterIndices.map((index) => String(entries[index]))}
        onSelect={(index) => list.current?.scrollToIndex({ index: letterIndices[index] ?? 0, animated: false })}
      />
    </View>
  );
}

const STICKY_HEADERS = { useNativeDriver: Platform.OS !== 'web' };

const styles = StyleSheet.create({
  list: { flex: 1 },
  // Leaves space for the letter index.
  content: { paddingRight: 28 },
  section: { paddingBottom: 16, backgroundColor: Colors.WHITE },
});
