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

  // The flow ends where it began: whoever leaves this screen leaves all of it.
  useEffect(() => reset, [reset]);

  const proceed = async () => {
    // The next screen can do without the answers until they come.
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
