import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { noOrphanWords } from '@/ui/text/noOrphanWords';
import { TextComponent } from '@/ui/text/TextComponent';

/** What a form asks, above its fields. */
export function Question({ text, style }: { text: string; style?: StyleProp<TextStyle> }) {
  return (
    <TextComponent h4 bold black accessibilityRole="header" style={[styles.question, style]}>
      {noOrphanWords(text)}
    </TextComponent>
  );
}

const styles = StyleSheet.create({ question: { marginBottom: 12 } });
