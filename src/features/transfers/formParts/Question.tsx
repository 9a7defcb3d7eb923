/*
 * Renders a form's question as a heading that screen readers announce as such, with its text
 * passed through `noOrphanWords` and space below it.
 */
import { StyleSheet } from 'react-native';
import { noOrphanWords } from '@/ui/text/noOrphanWords';
import { TextComponent } from '@/ui/text/TextComponent';

/** What a form asks, above its fields. */
export function Question({ text }: { text: string }) {
  return (
    <TextComponent h4 bold black accessibilityRole="header" style={styles.question}>
      {noOrphanWords(text)}
    </TextComponent>
  );
}

const styles = StyleSheet.create({ question: { marginBottom: 12 } });
