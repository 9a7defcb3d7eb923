/*
 * Lists payments with date, merchant and amount under a heading. The payments are shown in the
 * order given, without sorting or filtering.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { formatUtils, type modules } from '@/library';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { TextComponent } from '@/ui/text/TextComponent';

/**
 * Derived from the hook that supplies the data, so a change to its result shows up here as a type
 * error.
 */
type Payments = ReturnType<typeof modules.subscriptions.useMerchantPaymentHistory>['paymentHistory'];

export function PaymentHistory({ payments }: { payments: Payments }) {
  const { t } = useL10n();
  // With an empty list just the heading remains. A separator precedes each row but the first, so
  // three payments get two separators. Fragment is written out because the short syntax can't take
  // a key.
  return (
    <View style={styles.column}>
      <TextComponent p1 bold primary accessibilityRole="header">
        {t('card-subscriptions-title-history', 'Payment History')}
      </TextComponent>
      <View>
        {payments.map(({ id, transaction_date, merchant_name, amount }, index) => (
          <Fragment key={id}>
            {index > 0 && <ItemSeparator style={styles.separator} />}
            <View style={styles.row}>
              <View style={styles.texts}>
                <TextComponent p1 black>
                  {formatUtils.shortMonthDayYear(transaction_date)}
                </TextComponent>
                <TextComponent p3 mediumGrey>
                  {merchant_name}
                </TextComponent>
              </View>
              <TextComponent p1 semiBold black>
                {formatUtils.currency(amount, { hasDecimal: true })}
              </TextComponent>
            </View>
          </Fragment>
        ))}
      </View>
    </View>
  );
}

/**
 * The separator's margin is zero because the rows already bring 12 of vertical padding.
 */
const styles = StyleSheet.create({
  column: { gap: 8 },
  separator: { marginVertical: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  texts: { flex: 1, gap: 2 },
});
