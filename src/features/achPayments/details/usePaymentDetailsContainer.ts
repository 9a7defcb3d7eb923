import { useEffect } from 'react';
import { useNavigateFromHere } from '@/hooks/navigation/useNavigateFromHere';
import { useSudoContext } from '@/hooks/session/SudoContext';
import { useOneAtATime } from '@/hooks/useOneAtATime';
import { modules } from '@/library';

export function usePaymentDetailsContainer() {
  const navigate = useNavigateFromHere();
  const { handleCallback, prompting } = useSudoContext();
  const { form, isScheduling, onContinue } = modules.achPayments.usePaymentDetails();

  // The next payment begins with nothing of this one.
  const { resetForm } = form;
  useEffect(() => () => resetForm(), [resetForm]);

  const openNext = () => navigate(isScheduling ? 'ACHPaymentAdditionalDetails' : 'ACHPaymentReview');
  const { start: proceed, isRunning } = useOneAtATime(() => onContinue(openNext, handleCallback(openNext)));
  return { form, isScheduling, proceed, isBusy: isRunning || prompting };
}
