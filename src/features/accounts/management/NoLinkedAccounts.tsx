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

export function NoLinkedAccounts({ title, text, buttonText, onPress, disabled }: NothingLinkedProps) {
  return (
    <>
      <EmptyState subTitleText={title} statusText={text} style={styles.texts} />
      <Button label={buttonText} disabled={disabled} onPress={onPress} />
    </>
  );
}

const styles = StyleSheet.create({
  // By default, an empty state fills the screen. Here it is only as high as its texts.
  texts: { flexGrow: 0, flexShrink: 0, flexBasis: 'auto', paddingHorizontal: 0, backgroundColor: Colors.WHITE },
});
