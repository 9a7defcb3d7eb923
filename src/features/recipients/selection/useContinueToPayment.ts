import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { entities, isAchRecipient, useReferenceTo } from '@/library';
import { useACHDestinationDrawer } from '../details/useACHDestinationDrawer';
import { useAfterDrawerSuccess } from './useAfterDrawerSuccess';

/** Gives the function that goes on with the chosen recipient. One without ACH details is asked for them first. */
export function useContinueToPayment(): () => void {
  const { t } = useL10n();
  const { throwToast } = useToasts();
  const { navigate } = useNavigate();
  const { submitForm } = entities.recipients.ACHPaymentRecipientForm.useForm();
  // What follows a drawer must see what that one has changed.
  const recipient = useReferenceTo(entities.recipients.useSelectedRecipient());
  const detailsDrawer = useACHDestinationDrawer();

  const goOn = () => {
    if (!recipient.current) {
      // Marks the field.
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
