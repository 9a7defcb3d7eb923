/*
 * Leads through a loan payment in three steps on one screen. The selected loan's id goes to
 * useLoanOptionality, which returns the payment types, the chosen type and the current step. The
 * type can be chosen once there is a loan, and choosing it brings up one of two forms, which
 * handles its own fields and submission.
 */
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useL10n } from '@/l10n';
import { RadioButtons } from '@/ui/inputs/choices/RadioButtons';
import { FormScreen } from '@/ui/screens/FormScreen';
import { SelectLoanDestinationAccount } from '@/ui/selectors';
import { SectionHeader } from '../formParts/SectionHeader';
import { HEAVY_SEPARATOR, LIGHT_SEPARATOR } from '../formParts/separators';
import { useSelectedLoan } from '../formParts/useSelectedLoan';
import { InfoDrawerButton } from './InfoDrawerButton';
import { NonPrincipalPaymentForm } from './NonPrincipalPaymentForm';
import { PrincipalForm } from './PrincipalForm';
import { useLoanOptionality } from './useLoanOptionality';

/**
 * Declaration merging adds this route to the shared parameter map, which gives ScreenProps its
 * type for the route.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    LoanOptionality: { toAccount?: { id: string } } | undefined;
  }
}

/** Form for paying a loan from one of the member's accounts, with a choice of how the payment is applied. */
export function LoanPaymentOptionalityScreen({ route }: ScreenProps<'LoanOptionality'>) {
  const { t } = useL10n();
  // The route's account is only the initial choice, because the state reads it once. If it is
  // missing or not in the store, the id is empty and the screen stops after the first step.
  const [loanId, setLoanId] = useSelectedLoan(route.params?.toAccount?.id);
  const { paymentTypeOptions, paymentType, currentStep, setAndLogPaymentType } = useLoanOptionality(loanId);
  // A principal payment has its own form without frequency and date. The other two types share one
  // form.
  return (
    <>
      {LIGHT_SEPARATOR}
      <FormScreen>
        <SectionHeader
          title={t('loan-payment-title-loan', 'Select loan')}
          stepNumber={1}
          showCurrentStep={currentStep === 1}
        />
        <SelectLoanDestinationAccount
          selectorType="floatingLabel"
          loanFormType="optionality"
          selected={loanId}
          onSelect={setLoanId}
        />
        {loanId !== '' && (
          <>
            {HEAVY_SEPARATOR}
            <SectionHeader
              title={t('loan-payment-title-type', 'Payment type')}
              stepNumber={2}
              showCurrentStep={currentStep === 2}
            />
            <RadioButtons
              options={paymentTypeOptions}
              selected={paymentType}
              onChange={setAndLogPaymentType}
              scrollEnabled={false}
              testID="payment-type"
            />
            <InfoDrawerButton accountId={loanId} />
          </>
        )}
        {paymentType && HEAVY_SEPARATOR}
        {paymentType === 'principal' && <PrincipalForm destinationAccountId={loanId} />}
        {paymentType && paymentType !== 'principal' && (
          <NonPrincipalPaymentForm destinationAccountId={loanId} paymentType={paymentType} />
        )}
      </FormScreen>
    </>
  );
}
