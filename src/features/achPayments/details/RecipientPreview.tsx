/*
 * Shows the selected recipient's name with a preview of the destination account, and an edit
 * button for members who may manage recipients. The button opens the destination drawer for this
 * same recipient.
 */
import { StyleSheet, View } from 'react-native';
import { useACHDestinationDrawer } from '@/features/recipients';
import { useL10n } from '@/l10n';
import { type entities, masks, modules } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { BankBadge } from '@/ui/money/BankBadge';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

export function RecipientPreview({ recipient }: { recipient: entities.recipients.RecipientRecord }) {
  const { t } = useL10n();
  const mayEdit = modules.achPayments.useManageRecipientPermission();
  // The hook runs even without the permission, as hooks must not be conditional; only the button
  // is hidden.
  const { open: edit } = useACHDestinationDrawer({ recipient, isEditing: true });
  // The fallback to an empty object lets a recipient without an ACH destination render as well.
  const { account_number, institution_name } = recipient.ach_destination ?? {};
  // The institution uses `||` so that an empty name also becomes "Unknown Institution", while the
  // account number only needs a string in place of null or undefined.
  const account = masks.getDestinationAccountPreview({
    accountNumber: account_number ?? '',
    destinationInstitution: institution_name || t('ach-details-recipient-unknown-institution', 'Unknown Institution'),
  });
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <TextComponent semiBold black style={styles.name}>
          {recipient.name}
        </TextComponent>
        {mayEdit && <Button type="plain" label={t('ach-details-recipient-edit-button', 'Edit')} onPress={edit} />}
      </View>
      <View style={styles.account}>
        <BankBadge />
        <TextComponent p2 dark style={styles.text}>
          {account}
        </TextComponent>
      </View>
    </View>
  );
}

/**
 * `flexShrink` lets a long name or account wrap within the card instead of pushing its neighbours
 * out of the row.
 */
const styles = StyleSheet.create({
  card: { gap: 8, padding: 16, borderWidth: 1, borderRadius: 8, borderColor: Colors.LIGHT_GREY },
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', gap: 12 },
  name: { flexShrink: 1, fontSize: 16, lineHeight: 20 },
  account: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flexShrink: 1 },
});
