/*
 * Renders its string as bold body text that screen readers announce as a header, with more space
 * below than above.
 */
import { StyleSheet } from 'react-native';
import { TextComponent } from '@/ui/text/TextComponent';

/** Stands over a group of fields. */
export function Subheading({ children }: { children: string }) {
  return (
    <TextComponent p1 bold black accessibilityRole="header" style={styles.text}>
      {children}
    </TextComponent>
  );
}

const styles = StyleSheet.create({ text: { marginTop: 12, marginBottom: 16 } });
