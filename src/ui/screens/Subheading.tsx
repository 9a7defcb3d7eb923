/*
 * Renders a section title with the header role, so that screen reader users can jump to it between
 * headings.
 */
import { StyleSheet } from 'react-native';
import { TextComponent } from '@/ui/text/TextComponent';

export function Subheading({ text }: { text: string }) {
  return (
    <TextComponent p1 bold black accessibilityRole="header" style={styles.text}>
      {text}
    </TextComponent>
  );
}

const styles = StyleSheet.create({ text: { marginTop: 12, marginBottom: 16 } });
