import { object, string } from 'yup';
import { createForm } from '../../forms/createForm';
import { useACHDestinationForm } from './formHooks';
import { useRecipient } from './hooks';
import { isAchRecipient } from './slice';

/** Whom the business is about to pay. */
export const ACHPaymentRecipientForm = createForm({
  initialValues: { selectedRecipientId: '' },
  validationSchema: object({ selectedRecipientId: string().required('Required') }),
});

export function useSelectedRecipient() {
  return useRecipient(ACHPaymentRecipientForm.useForm().values.selectedRecipientId);
}

/** Goes on with the chosen recipient. One without ACH details first has those stored that their form holds. */
export function useHandleRecipientPageSubmit(onSubmitSuccessful: () => void) {
  const { submitForm } = ACHPaymentRecipientForm.useForm();
  const recipient = useSelectedRecipient();
  const { handleSubmit } = useACHDestinationForm(recipient?.id);
  return async () => {
    const { success } = await submitForm();
    if (success && isAchRecipient(recipient)) {
      onSubmitSuccessful();
    } else if (success && recipient) {
      await handleSubmit(onSubmitSuccessful);
    }
  };
}
