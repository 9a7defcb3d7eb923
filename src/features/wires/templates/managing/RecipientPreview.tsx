/*
 * Shows the name, address and account of the recipient with the given id in a bordered box,
 * reading the record from the store.
 */
import { StyleSheet, View } from 'react-native';
import { entities, formatAddress } from '@/library';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { DestinationAccount } from '../DestinationAccount';

export function RecipientPreview({ recipientId }: { recipientId: string }) {
  const recipient = entities.wires.useOneWireRecipient(recipientId);
  // Without a record the box is left out, and the template form then shows just its Remove button
  // in this place.
  if (!recipient) {
    return null;
  }
  return (
    <View style={styles.box}>
      <TextComponent p1 bold black>
        {recipient.name}
      </TextComponent>
      <TextComponent p2 dark>
        {formatAddress(recipient.address)}
      </TextComponent>
      <DestinationAccount recipient={recipient} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 4, padding: 16, borderWidth: 1, borderRadius: 8, borderColor: Colors.LIGHT_GREY },
});
