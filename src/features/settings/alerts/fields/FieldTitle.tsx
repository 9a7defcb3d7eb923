import { StyleSheet } from 'react-native';
import { TextComponent } from '@/ui/text/TextComponent';

/** The small grey heading of a group of rows or of a field. Nothing without a text. */
export function FieldTitle({ text }: { text?: string }) {
  return text ? (
    <TextComponent p2 mediumGrey accessibilityRole="header" style={styles.text}>
      {text}
    </TextComponent>
  ) : null;
}

const styles = StyleSheet.create({ text: { marginBottom: 8 } });
