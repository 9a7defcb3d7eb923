/*
 * Joins the payment details form to navigation and the sudo context, and guards Continue against
 * repeated presses.
 */
import { useEffect } from 'react';
import { useNavigateIfFocused } from '@/hooks/navigation/useNavigateIfFocused';
import { useSudoContext } from '@/hooks/session/SudoContext';
import { useIgnoreWhileRunning } from '@/hooks/useIgnoreWhileRunning';
import { modules } from '@/library';

export function usePaymentDetailsContainer() {
  const navigate = useNavigateIfFocused();
  const { handleCallback, prompting } = useSudoContext();
  const { form, isScheduling, onContinue } = modules.achPayments.usePaymentDetails();

  // Clears the form on unmount, so that the next payment starts with empty inputs.
  const { resetForm } = form;
  // The cleanup also runs if `resetForm` changes identity, so it must stay stable or the inputs
  // are lost while typing.
  useEffect(() => () => resetForm(), [resetForm]);

  const openNext = () => navigate(isScheduling ? 'ACHPaymentAdditionalDetails' : 'ACHPaymentReview');
  const { start: proceed, isRunning } = useIgnoreWhileRunning(() => onContinue(openNext, handleCallback(openNext)));
  // Busy covers both the running `onContinue` and an open prompt.
  return { form, isScheduling, proceed, isBusy: isRunning || prompting };
}
