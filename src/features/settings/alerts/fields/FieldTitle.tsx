import { StyleSheet } from 'react-native';
import { TextComponent } from '@/ui/text/TextComponent';

/** The heading of a field or of a group of rows. Renders nothing without a text. */
export function FieldTitle({ text }: { text?: string }) {
  return text ? (
    <TextComponent p2 mediumGrey accessibilityRole="header" style={styles.text}>
      {text}
    </TextComponent>
  ) : null;
}

const styles = StyleSheet.create({ text: { marginBottom: 8 } });
