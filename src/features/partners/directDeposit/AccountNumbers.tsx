/*
 * Shows the numbers of one account from the store, masked or readable depending on a shared
 * toggle. Both rows are built from the same list, which pairs each value with its texts and its
 * analytics event. Copying uses the original value, so it works the same while the numbers are
 * masked.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { directDeposit } from '@/library';
import { copySensitiveText } from '@/platform/clipboard';
import type { RootState } from '@/store/reducers';
import { selectAccount } from '@/store/selectors/accounts';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

/** Routing and account number for the employer, with buttons to copy and reveal them. */
export function AccountNumbers({ accountId }: { accountId: string }) {
  const { t } = useL10n();
  const { throwToast } = useToasts();
  const account = useSelector((state: RootState) => selectAccount(state, accountId));
  const { formatSensitiveData, toggleMaskedState, iconForShowHideButton, labelForShowHideButton } =
    directDeposit.useSensitiveDataDisplay();

  // Both values are undefined while the account isn't in the store. A row is left out if its value
  // is missing.
  const numbers = [
    {
      value: account?.routing,
      label: t('account-detail-routing-number', 'Routing number'),
      copyLabel: t('direct-deposit-button-copy-routing-number', 'Copy routing number'),
      copied: t('direct-deposit-manual-form-routing-number-copied-toast', 'Routing number copied.'),
      event: 'tap_copy_routing_number',
    },
    {
      value: account?.number,
      label: t('account-detail-account-number', 'Account number'),
      copyLabel: t('direct-deposit-button-copy-account-number', 'Copy account number'),
      copied: t('direct-deposit-manual-form-account-number-copied-toast', 'Account number copied.'),
      event: 'tap_copy_account_number',
    },
  ];
  // The toast and the event follow only if the text was really copied. The event carries just its
  // name, never the number.
  const copy = async (value: string, message: string, event: string) => {
    if (await copySensitiveText(value)) {
      throwToast({ kind: 'success', message });
      logFirebaseEvent(event);
    }
  };
  // Without any number there is nothing to reveal either, so the card and the toggle are both left
  // out.
  if (!numbers.some(({ value }) => value)) {
    return null;
  }
  return (
    <>
      <View style={styles.card}>
        {numbers.map(
          ({ value, label, copyLabel, copied, event }) =>
            value && (
              <View key={event} style={styles.row}>
                <View style={styles.texts}>
                  <TextComponent p2 mediumGrey>
                    {label}
                  </TextComponent>
                  <TextComponent p1 semiBold black>
                    {formatSensitiveData(value)}
                  </TextComponent>
                </View>
                <Icon
                  icon="copy"
                  size={20}
                  color={Colors.PRIMARY}
                  accessible
                  accessibilityLabel={copyLabel}
                  hitslop={HIT_SLOP}
                  onPress={() => copy(value, copied, event)}
                />
              </View>
            ),
        )}
      </View>
      <VTouchableOpacity onPress={toggleMaskedState} style={styles.toggle}>
        <Icon aria-hidden icon={iconForShowHideButton} size={20} color={Colors.PRIMARY} />
        <TextComponent p2 bold primary>
          {labelForShowHideButton}
        </TextComponent>
      </VTouchableOpacity>
    </>
  );
}

/**
 * Enlarges the touch area of the small copy icon to 12 + 20 + 12 = 44 points in each direction,
 * the same as the minimum height of the toggle.
 */
const HIT_SLOP = { top: 12, bottom: 12, left: 12, right: 12 };

/**
 * `texts` takes up the free width, which pushes the copy icons to the right edge and aligns them
 * with each other. `alignSelf` keeps the toggle only as wide as its content, so a tap beside it
 * does nothing.
 */
const styles = StyleSheet.create({
  card: { gap: 16, padding: 20, borderRadius: 8, backgroundColor: Colors.LIGHT_GRAY },
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  texts: { flex: 1, gap: 2 },
  toggle: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 8, minHeight: 44 },
});
