/*
 * Shows the recipient selection and continues to the payment. No selection is passed between the
 * two: `RecipientSelection` and `useContinueToPayment` get no arguments here, so the button relies
 * on state kept outside this screen.
 */
import { RecipientSelection, useContinueToPayment } from '@/features/recipients';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { Header } from '@/ui/money/Header';
import { FormScreen } from '@/ui/screens/FormScreen';
import { useTotalSteps } from '../useTotalSteps';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    /**
     * `undefined` declares a route without parameters, matching the name that
     * `IncompletePaymentNotice` navigates to.
     */
    ACHPaymentsHome: undefined;
  }
}

/** Step 1 of an ACH payment: selecting the recipient. */
export function ACHPaymentsHomeScreen() {
  const { t } = useL10n();
  const proceed = useContinueToPayment();
  return (
    <FormScreen footer={<Button label={t('ach-recipient-selection-form-submit', 'Continue')} onPress={proceed} />}>
      <Header
        title={t('ach-recipient-selection-form-header', 'Select a recipient')}
        step={1}
        maxSteps={useTotalSteps()}
      />
      <RecipientSelection />
    </FormScreen>
  );
}
