/*
 * Keeps the payment type that the member selects for a loan, and derives the form's options and
 * step from it. The selection is checked against the options on each render, so a type that the
 * current loan doesn't offer is dropped.
 */
import { useState } from 'react';
import { logFirebaseEvent } from '@/analytics';
import { useL10n } from '@/l10n';
import { loanOptionality } from '@/library';
import type { RadioOption } from '@/ui/inputs/choices/RadioButtons';
import type { PaymentType } from './loanPayments';

/** Returns the payment types that the loan allows, and the current step of the form. */
export function useLoanOptionality(loanId: string) {
  const { t } = useL10n();
  const { value, display, displayDueDate } = loanOptionality.useMinimumPayment(loanId);
  const [paymentType, setPaymentType] = useState<PaymentType>();

  const dueText = displayDueDate ? `${display} on ${displayDueDate}` : display;
  const values = { formattedMinimumPayment: display, displayDueDate, hasDueDate: displayDueDate ? 1 : 0 };
  const amountDue: RadioOption<PaymentType> = {
    id: 'amount-due',
    label: t('amount-due-option', `Amount due (${dueText})`, values),
  };
  // Without a minimum payment above zero there is nothing due to pay, so that option is left out.
  const paymentTypeOptions: RadioOption<PaymentType>[] = [
    ...(value > 0 ? [amountDue] : []),
    { id: 'custom-amount', label: t('loan-amount-option-custom', 'Custom amount') },
    { id: 'principal', label: t('loan-amount-option-principal', 'Principal only') },
  ];

  const isOffered = loanId !== '' && paymentTypeOptions.some(({ id }) => id === paymentType);
  // Setting state while rendering makes React render again at once. The type is undefined by then,
  // so the condition is false and this can't loop.
  if (paymentType && !isOffered) {
    setPaymentType(undefined);
  }
  // No loan gives step 1, a loan without an offered type step 2, and both together step 3.
  const stepOfLoan = isOffered ? 3 : 2;
  return {
    paymentTypeOptions,
    paymentType: isOffered ? paymentType : undefined,
    currentStep: loanId ? stepOfLoan : 1,
    setAndLogPaymentType: (chosen: PaymentType) => {
      setPaymentType(chosen);
      logFirebaseEvent(`tap_${chosen}`);
    },
  };
}
