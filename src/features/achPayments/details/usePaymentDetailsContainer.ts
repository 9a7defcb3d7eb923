import { useEffect } from 'react';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useSudoContext } from '@/hooks/session/SudoContext';
import { modules } from '@/library';

export function usePaymentDetailsContainer() {
  const { navigate } = useNavigate();
  const { handleCallback, prompting } = useSudoContext();
  const { form, isScheduling, onContinue } = modules.achPayments.usePaymentDetails();

  // The next payment begins with nothing of this one.
  const { resetForm } = form;
  useEffect(() => () => resetForm(), [resetForm]);

  const openNext = () => navigate(isScheduling ? 'ACHPaymentAdditionalDetails' : 'ACHPaymentReview');
  return { form, isScheduling, prompting, proceed: () => onContinue(openNext, handleCallback(openNext)) };
}
