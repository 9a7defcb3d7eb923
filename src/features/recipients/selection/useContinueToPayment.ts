import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { entities, isAchRecipient, useReferenceTo } from '@/library';
import { useACHDestinationDrawer } from '../details/useACHDestinationDrawer';
import { useAfterDrawerSuccess } from './useAfterDrawerSuccess';

/** Returns a function that opens the payment details, after asking for the recipient's ACH details if needed. */
export function useContinueToPayment(): () => void {
  const { t } = useL10n();
  const { throwToast } = useToasts();
  const { navigate } = useNavigate();
  const { submitForm } = entities.recipients.ACHPaymentRecipientForm.useForm();
  // A ref, so that `goOn` uses the recipient as changed in the drawer.
  const recipient = useReferenceTo(entities.recipients.useSelectedRecipient());
  const detailsDrawer = useACHDestinationDrawer();

  const goOn = () => {
    if (!recipient.current) {
      // Validates the form, which shows an error at the input.
      submitForm();
      throwToast({
        kind: 'error',
        message: t('ach-recipient-selection-form-error', 'Add recipient to continue.'),
        uniqueId: 'recipient-selection-error',
      });
    } else if (isAchRecipient(recipient.current)) {
      navigate('ACHPaymentDetails');
    } else {
      detailsDrawer.open();
    }
  };
  useAfterDrawerSuccess(detailsDrawer, goOn);
  return goOn;
}
