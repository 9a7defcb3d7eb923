/*
 * Keeps the recipient chosen for an ACH payment as an id in a form and looks up the record in the
 * store.
 */
import { object, string } from 'yup';
import { createForm } from '../../forms/createForm';
import { useRecipient } from './hooks';

export const ACHPaymentRecipientForm = createForm({
  initialValues: { selectedRecipientId: '' },
  validationSchema: object({ selectedRecipientId: string().required('Required') }),
});

export function useSelectedRecipient() {
  return useRecipient(ACHPaymentRecipientForm.useForm().values.selectedRecipientId);
}
