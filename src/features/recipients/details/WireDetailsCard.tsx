/*
 * Shows saved wire details as read-only text, with a copy button beside each number.
 * WireDetailsCard picks the values and the translated texts, and NumberRow does the copying and
 * reports it in a toast. The bank name has no copy button, so it is laid out without NumberRow.
 */
import { StyleSheet, View } from 'react-native';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import type { entities } from '@/library';
import { copySensitiveText } from '@/platform/clipboard';
import { Icon } from '@/ui/icon/Icon';
import { BankBadge } from '@/ui/money/BankBadge';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

interface WireDetailsCardProps {
  /**
   * The recipient's field may be empty, so the parent has to check it before rendering the card.
   */
  fedwireDestination: NonNullable<entities.recipients.RecipientRecord['fedwire_destination']>;
}

export function WireDetailsCard({ fedwireDestination }: WireDetailsCardProps) {
  const { t } = useL10n();
  const { account_number, routing_number, institution_name } = fedwireDestination;
  return (
    <View style={styles.card}>
      <NumberRow
        label={t('ach-payments-wire-destination-account-number', 'Account Number')}
        value={account_number}
        copied={t('ach-payments-wire-destination-account-copy', 'Account number copied.')}
        testID="copy-account-number"
      />
      <NumberRow
        label={t('ach-payments-wire-destination-routing-number', 'Routing Number')}
        value={routing_number}
        copied={t('ach-payments-wire-destination-routing-copy', 'Routing number copied.')}
        testID="copy-routing-number"
      />
      <View>
        <TextComponent p2 semiBold black>
          {t('ach-payments-wire-destination-bank-details', 'Bank details')}
        </TextComponent>
        <View style={styles.value}>
          <BankBadge />
          <TextComponent p2 dark shrink>
            {institution_name}
          </TextComponent>
        </View>
      </View>
    </View>
  );
}

interface NumberRowProps {
  label: string;
  /**
   * May be missing, in which case the row keeps its label and shows empty text.
   */
  value?: string;
  /** Text of the toast after copying. */
  copied: string;
  /**
   * Goes on the copy icon, not on the row, so that a test can press the right one of the two
   * icons.
   */
  testID: string;
}

function NumberRow({ label, value = '', copied, testID }: NumberRowProps) {
  const { t } = useL10n();
  const { throwToast, clearAllToasts } = useToasts();
  const copy = async () => {
    // Earlier toasts go before the copying starts. Otherwise "Account number copied." could still
    // be showing while the routing number is being copied.
    clearAllToasts();
    // Success is announced only after the clipboard call has resolved to a truthy result. With a
    // falsy one no toast appears, and the earlier ones stay cleared.
    if (await copySensitiveText(value)) {
      throwToast({ kind: 'success', message: copied });
    }
  };
  return (
    <View>
      <TextComponent p2 semiBold black>
        {label}
      </TextComponent>
      <View style={styles.value}>
        <TextComponent p2 dark shrink>
          {value}
        </TextComponent>
        <Icon
          icon="copy"
          size={18}
          color={Colors.MEDIUM_GREY}
          accessibilityLabel={t('copy-value', `Copy ${label}`, { label })}
          testID={testID}
          onPress={copy}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 20,
    marginVertical: 20,
    padding: 20,
    borderWidth: 1,
    borderColor: Colors.LIGHT_GREY,
    borderRadius: 8,
  },
  value: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 4 },
});
