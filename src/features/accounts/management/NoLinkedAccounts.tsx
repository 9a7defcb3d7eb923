import { StyleSheet } from 'react-native';
import { EmptyState } from '@/ui/alerts/EmptyState';
import { Button } from '@/ui/buttons/Button';
import { Colors } from '@/ui/theme/Colors';

interface NothingLinkedProps {
  title: string;
  text: string;
  buttonText: string;
  onPress(): void;
  disabled?: boolean;
}

/** Says that there are no accounts of a kind, and leads to the first. */
export function NoLinkedAccounts({ title, text, buttonText, onPress, disabled }: NothingLinkedProps) {
  return (
    <>
      <EmptyState subTitleText={title} statusText={text} style={styles.texts} />
      <Button label={buttonText} disabled={disabled} onPress={onPress} />
    </>
  );
}

const styles = StyleSheet.create({
  // As high as its texts, and not as the screen.
  texts: { flexGrow: 0, flexShrink: 0, flexBasis: 'auto', paddingHorizontal: 0, backgroundColor: Colors.WHITE },
});
