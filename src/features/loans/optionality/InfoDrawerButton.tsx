/*
 * Renders a text button that opens a details drawer about the amount due, a custom amount and a
 * principal payment. The texts are translated during render, and only the one for the custom
 * amount depends on the loan.
 */
import { StyleSheet } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import { useL10n } from '@/l10n';
import { useBAccount } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { useDetailsDrawer } from '@/ui/drawers';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

/** Button that opens an explanation of the payment types. */
export function InfoDrawerButton({ accountId }: { accountId: string }) {
  const { t } = useL10n();
  // For an amortized loan, the text makes no promise about an overpayment and refers the member to
  // Support. For other loans, it says that the extra goes toward the principal. The keys differ
  // too, so each wording has its own translation.
  const customAmount = useBAccount(accountId).isAmortizedLoan()
    ? t(
        'custom-amount-description-amortized',
        "You can choose how much you want to pay. If you'd like to pay more than the amount due, contact Support to confirm how your payment overage will be applied.",
      )
    : t(
        'custom-amount-description',
        "You can choose how much you want to pay. If you pay more than the amount due, we'll apply the extra toward your principal balance.",
      );
  // The entries are fixed and not derived from the form's payment type options, so a change to the
  // payment types must be repeated here.
  const { open } = useDetailsDrawer({
    title: t('loan-info-title', 'Loan payment types'),
    details: [
      {
        title: t('amount-due-title', 'Amount due'),
        description: t(
          'amount-due-description',
          "This is the amount you currently owe. If you have any past-due payments, fees, or interest, we'll include them here.",
        ),
      },
      { title: t('custom-amount-title', 'Custom amount'), description: customAmount },
      {
        title: t('principal-title', 'Principal'),
        description: t(
          'principal-description',
          "You can make an additional one-time payment toward your principal balance that won't go to your monthly payment, fees, or interest.",
        ),
      },
    ],
  });
  return (
    <Button
      type="plain"
      label={t('loan-info-button', 'Learn more about payment types')}
      style={styles.button}
      textStyle={styles.text}
      onPress={() => {
        open();
        logFirebaseEvent('tap_learn_more');
      }}
    />
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-start', marginVertical: 20 },
  text: { fontFamily: Fonts.SEMIBOLD, fontSize: 14, color: Colors.SECONDARY },
});
