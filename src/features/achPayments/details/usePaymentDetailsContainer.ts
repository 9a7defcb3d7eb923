import { useEffect } from 'react';
import { useHasLeft } from '@/hooks/navigation/useHasLeft';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useSudoContext } from '@/hooks/session/SudoContext';
import { useOneAtATime } from '@/hooks/useOneAtATime';
import { modules } from '@/library';

export function usePaymentDetailsContainer() {
  const { navigate } = useNavigate();
  const { handleCallback, prompting } = useSudoContext();
  const { form, isScheduling, onContinue } = modules.achPayments.usePaymentDetails();

  // The next payment begins with nothing of this one.
  const { resetForm } = form;
  useEffect(() => () => resetForm(), [resetForm]);

  const hasLeft = useHasLeft();
  const openNext = () => {
    if (!hasLeft()) {
      navigate(isScheduling ? 'ACHPaymentAdditionalDetails' : 'ACHPaymentReview');
    }
  };
  const { start: proceed, isRunning } = useOneAtATime(() => onContinue(openNext, handleCallback(openNext)));
  return { form, isScheduling, proceed, isBusy: isRunning || prompting };
}
