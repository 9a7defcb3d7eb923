/*
 * Shows the two steps of paying a loan: selecting the loan and entering the payment. The second
 * step appears once a loan is selected, and holds either the form for transfers or the one for
 * debit cards. The screen keeps the loan and the mode, while each form handles its own values and
 * leads to the review screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useL10n } from '@/l10n';
import { FormScreen } from '@/ui/screens/FormScreen';
import { SelectLoanDestinationAccount } from '@/ui/selectors';
import { SectionHeader } from '../formParts/SectionHeader';
import { HEAVY_SEPARATOR, LIGHT_SEPARATOR } from '../formParts/separators';
import { useSelectedLoan } from '../formParts/useSelectedLoan';
import { PayLoanByCardForm } from './PayLoanByCardForm';
import { PayLoanByTransferForm } from './PayLoanByTransferForm';
import { type PaymentMode, PaymentModeChoice } from './PaymentModeChoice';

/**
 * Adds the route's parameters to the shared type behind `ScreenProps`. The loan is optional, so
 * the screen can be opened without one and then starts at step 1.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    LoanPayByCard: { toAccount?: { id: string } } | undefined;
  }
}

/** Form for paying a loan from a bank account or with a debit card. */
export function LoanPaymentScreen({ route }: ScreenProps<'LoanPayByCard'>) {
  const { t } = useL10n();
  // An empty id means that no loan is selected. The id can become empty again, for example when
  // the selected loan is closed.
  const [loanId, setLoanId] = useSelectedLoan(route.params?.toAccount?.id);
  const [mode, setMode] = useState<PaymentMode>('transfer');
  // The forms are different components, so changing the mode mounts a new form and discards what
  // was entered in the other.
  const PaymentForm = mode === 'card' ? PayLoanByCardForm : PayLoanByTransferForm;
  return (
    <>
      {LIGHT_SEPARATOR}
      <FormScreen>
        <SectionHeader
          title={t('loan-payment-title-loan', 'Select loan')}
          stepNumber={1}
          totalSteps={2}
          showCurrentStep={!loanId}
        />
        <SelectLoanDestinationAccount
          selectorType="floatingLabel"
          loanFormType="byCard"
          selected={loanId}
          onSelect={setLoanId}
        />
        {loanId !== '' && (
          <View style={styles.details}>
            {HEAVY_SEPARATOR}
            <SectionHeader title={t('loan-payment-details-title', 'Payment details')} stepNumber={2} totalSteps={2} />
            <PaymentModeChoice
              mode={mode}
              onChange={(chosen) => {
                // `PaymentModeChoice` reports only a change of the mode, so nothing is logged on
                // mounting.
                setMode(chosen);
                logFirebaseEvent(`tap_${chosen === 'card' ? 'card' : 'bank_account'}`);
              }}
            />
            <PaymentForm destinationAccountId={loanId} />
          </View>
        )}
      </FormScreen>
    </>
  );
}

// Fills the rest of the screen, so that the form's button is at the bottom.
const styles = StyleSheet.create({ details: { flexGrow: 1 } });
