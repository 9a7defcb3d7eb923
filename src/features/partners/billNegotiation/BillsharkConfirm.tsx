import { StyleSheet, View } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { PartnerBadge } from '../wizards/PartnerBadge';

interface BillsharkConfirmProps {
  resetForm(): void;
  closeForm(): void;
}

/** The bill has arrived. */
export function BillsharkConfirm({ resetForm, closeForm }: BillsharkConfirmProps) {
  const footer = (
    <View style={styles.buttons}>
      <Button label="Submit Another Bill" onPress={resetForm} />
      <Button type="primaryTransparent" label="Close" onPress={closeForm} />
    </View>
  );
  return (
    <FormScreen footer={footer}>
      <View style={styles.texts}>
        <TextComponent h2 black centered accessibilityRole="header">
          Bill In Review
        </TextComponent>
        <PartnerBadge icon="receipt" />
        <TextComponent p1 bold black centered>
          Congrats, the sharks are chomping!
        </TextComponent>
        <TextComponent p1 centered>
          Negotiating with providers can take up to a week.
        </TextComponent>
        <TextComponent p1 centered>
          Your bill was successfully submitted to Billshark. You may receive communication from your provider about the
          negotiation.
        </TextComponent>
      </View>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  texts: { flexGrow: 1, justifyContent: 'center', gap: 12 },
  buttons: { gap: 0 },
});
