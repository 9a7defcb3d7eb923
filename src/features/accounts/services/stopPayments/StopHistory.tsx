/*
 * Lists the stop payments of an account, one line of text each, in the order in which they are
 * passed in. A range is described by its two check numbers, a single check by its number and
 * amount. The heading appears even for an empty list, so the caller has to leave the component out
 * in that case.
 */
import { StyleSheet } from 'react-native';
import { type Translate, useL10n } from '@/l10n';
import { formatUtils } from '@/library';
import { type CheckStop, isRange } from '@/store/slices/stopPayments';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { Subheading } from '@/ui/screens/Subheading';
import { TextComponent } from '@/ui/text/TextComponent';

function formatStopPayment(stop: CheckStop, t: Translate): string {
  // Passed as strings, because numbers would get thousands separators.
  const minCheckNumber = String(stop.min_check_number ?? '');
  // A range from 1050 to 1059 reads "From check-1050 to check-1059", without an amount.
  if (isRange(stop)) {
    const maxCheckNumber = String(stop.max_check_number ?? '');
    const english = `From check-${minCheckNumber} to check-${maxCheckNumber}`;
    return t('account-service-list-label-range-stop-check', english, { minCheckNumber, maxCheckNumber });
  }
  const amount = formatUtils.currency(stop.amount);
  // Check 10502 with an amount of 4200 cents reads "Check-10502 for $42.00".
  const english = `Check-${minCheckNumber} for ${amount}`;
  return t('account-service-list-label-single-stop-check', english, { minCheckNumber, amount });
}

export function StopHistory({ stops }: { stops: readonly CheckStop[] }) {
  const { t } = useL10n();
  return (
    <>
      <ItemSeparator style={styles.rule} />
      <Subheading text={t('account-service-list-title-stop-check', 'Stop payment requests')} />
      {stops.map((stop, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same check can be stopped twice, and the rows have no state
        <TextComponent key={index} p1 semiBold style={styles.row}>
          {formatStopPayment(stop, t)}
        </TextComponent>
      ))}
    </>
  );
}

const styles = StyleSheet.create({ rule: { marginTop: 32 }, row: { marginBottom: 12 } });
