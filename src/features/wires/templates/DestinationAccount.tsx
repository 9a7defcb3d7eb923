/*
 * Renders a bank icon next to the account text from the library, as the shared last row of the
 * recipient and template previews.
 */
import { StyleSheet, View } from 'react-native';
import { modules, type WireRecipientRecord } from '@/library';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

/** The masked account number and the bank of a wire recipient. */
export function DestinationAccount({ recipient }: { recipient: WireRecipientRecord }) {
  // The icon is hidden from screen readers because the text beside it already carries the
  // information.
  return (
    <View style={styles.row}>
      <Icon aria-hidden icon="bank" size={20} color={Colors.DARK_GREY} />
      <TextComponent p2 dark shrink>
        {modules.wireTemplates.getDestinationAccountPreview(recipient)}
      </TextComponent>
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 8 } });
