/*
 * Prepares the transfer form for the details step and decides where Continue leads. After a
 * successful submission, `proceed` either puts the limits error on the `instant` field or opens
 * the review.
 */
import { useEffect } from 'react';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useSudoContext } from '@/hooks/session/SudoContext';
import { modules } from '@/library';
import { days } from '@/ui/drawers';

export function useTransferDetailsContainer(limitsError: string) {
  const { navigate } = useNavigate();
  const { handleCallback, prompting } = useSudoContext();
  const form = modules.transfers.TransferForm.useForm();
  const isInstant = modules.transfers.useIsInstantTransfer();
  const isWithinLimits = modules.transfers.useIsWithinInstantLimit();
  const isExternal = modules.transfers.useIsExternalTransfer();

  const { setValues } = form;
  useEffect(() => {
    // Each mount starts with a single transfer dated today. Spreading the old values keeps the
    // amount and the accounts from the first step.
    setValues((values) => ({ ...values, date: days.today(), frequency: 'ONCE' }));
  }, [setValues]);

  const openReview = () => navigate('TransferFundsReview');
  const proceed = async () => {
    // Saves the displayed delivery speed, which the eligibility response could otherwise change during the review.
    form.setFieldValue('instant', isInstant, false);
    const { success } = await form.submitForm();
    if (success && !isWithinLimits) {
      form.setFieldError('instant', limitsError);
    } else if (success) {
      // For an external transfer, `handleCallback` wraps the navigation, so the review may open
      // later or not at all. Otherwise it opens at once.
      const open = isExternal ? handleCallback(openReview) : openReview;
      open();
    }
  };
  return { form, isInstant, proceed, prompting };
}
