import { useEffect } from 'react';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { modules } from '@/library';
import { useTransferFundsContainer } from '../useTransferFundsContainer';

export function useAccountSelectContainer(limitsError: string) {
  const { navigate } = useNavigate();
  const { form, reset } = useTransferFundsContainer();
  const { checkDestinationInstantEligibility } = modules.transfers.useCheckDestinationInstantEligibility();
  const { getInstantTransferFees } = modules.transfers.useGetInstantTransferFees();
  const isWithinLimits = modules.transfers.useBasicBalanceLimitCheck();

  // Resets the form on unmount, because leaving the first screen ends the whole flow.
  useEffect(() => reset, [reset]);

  const proceed = async () => {
    // Not awaited, because the next screen has a loading state for these requests.
    checkDestinationInstantEligibility();
    getInstantTransferFees();
    const { success } = await form.submitForm();
    if (success && isWithinLimits) {
      navigate('TransferFundsDetails');
    } else if (success) {
      form.setFieldError('amount', limitsError);
    }
  };
  return { form, proceed };
}
