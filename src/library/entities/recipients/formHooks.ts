import isEqual from 'fast-deep-equal';
import { useEffect, useLayoutEffect } from 'react';
import { useSelector } from 'react-redux';
import type { FormState } from '../../forms/formState';
import type { Form } from '../../forms/useFormReader';
import { GENERIC_API_ERROR, parseErrorResponse } from '../../requests/errorBodies';
import { hasLeftConfirmation } from '../../requests/errorHandlers';
import { findAdded } from '../../requests/findAdded';
import { requireContent } from '../../requests/requireContent';
import type { RunProps } from '../../requests/sendOptions';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { API } from './api';
import {
  transformACHApiFieldsToFormFields,
  transformRecipientApiFieldsToFormFields,
  transformWireApiFieldsToFormFields,
} from './formFields';
import {
  ACHDestinationForm,
  getValidationSchemaNoPoBox,
  RecipientProfileForm,
  WireDestinationForm,
  type WireDestinationValues,
} from './forms';
import { RECIPIENTS, useRecipient } from './hooks';
import type { StateWithRecipients } from './selectors';
import { type ACHDestination, actions, type FedwireDestination, type RecipientRecord } from './slice';

/** How an attempt to save a form ended. An invalid one says why at its fields, a refused one in `errorMessage`. */
type SaveOutcome = 'saved' | 'invalid' | 'refused';

const tellReason = async (error: unknown, setErrorMessage: (text: string) => void) => {
  // Whoever would not say who they are knows why nothing was saved.
  if (!hasLeftConfirmation(error)) {
    const { errors } = await parseErrorResponse(error);
    setErrorMessage(errors[0]?.description || GENERIC_API_ERROR.message);
  }
};

const SAVING = { isReplaceable: true, onError: tellReason } as const;

async function save<Values extends object, Reply>(
  { submitForm }: Pick<FormState<Values>['actions'], 'submitForm'>,
  send: (values: Values, callbacks: RunProps<Reply>) => Promise<unknown>,
  onSuccess?: (reply: Reply) => void,
): Promise<SaveOutcome> {
  const result = await submitForm();
  if (!result.success) {
    return 'invalid';
  }
  const reply = await send(result.values, { onSuccess }).catch(() => undefined);
  return reply ? 'saved' : 'refused';
}

/** Fills a form with what is stored whenever that changes. A page that is closed may still be saving what it holds. */
function useStoredValues<Values extends object, Stored>(
  { resetForm }: Form<Values>,
  stored: Stored | null | undefined,
  read: (stored: Stored) => Values,
): void {
  // Before anything is painted: no recipient may be shown with the account of another.
  useLayoutEffect(() => {
    resetForm(stored ? { values: read(stored) } : undefined);
  }, [resetForm, stored, read]);
}

/** Changes who a recipient is, or without an id adds one. */
export function useRecipientProfileForm(id?: string) {
  const known = useSelector(({ recipients }: StateWithRecipients) => recipients.byId);
  const form = RecipientProfileForm.useForm();
  useStoredValues(form, useRecipient(id), transformRecipientApiFieldsToFormFields);
  const { sendAsync, loading, errorMessage } = useStoredRequest({
    ...SAVING,
    action: API.createOrUpdateRecipientProfile,
    store: (recipient: RecipientRecord, [known]) => (known ? actions.updateOne : actions.setOne)(recipient),
    whenInDoubt: {
      ...RECIPIENTS,
      findReply: (recipients, [changedId, values]) =>
        findAdded(
          recipients,
          ({ id }) => id !== changedId && id in known,
          (recipient) => isEqual(transformRecipientApiFieldsToFormFields(recipient), values),
        ),
    },
  });
  const handleSubmit = (onSuccess?: (recipient: RecipientRecord) => void) =>
    save(form, (values, callbacks: RunProps<RecipientRecord>) => sendAsync(id, values, callbacks), onSuccess);
  return { form, handleSubmit, loading, errorMessage };
}

/** Adds or changes where ACH payments to a recipient go. */
export function useACHDestinationForm(recipientId = '') {
  const form = ACHDestinationForm.useForm();
  const recipient = useRecipient(recipientId);
  useStoredValues(form, recipient?.ach_destination, transformACHApiFieldsToFormFields);
  const { sendAsync, loading, errorMessage } = useStoredRequest({
    ...SAVING,
    action: API.createOrUpdateACHDestination,
    store: (ach_destination: ACHDestination, [id]) => actions.updateOne({ id, ach_destination }),
    whenInDoubt: {
      ...RECIPIENTS,
      checkReply: ({ account_number }) => requireContent(account_number),
      findReply(recipients, [id, values]) {
        const { ach_destination: stored } = recipients.find((recipient) => recipient.id === id) ?? {};
        return stored && isEqual(transformACHApiFieldsToFormFields(stored), values) ? stored : undefined;
      },
    },
  });
  const handleSubmit = (onSuccess?: () => void) =>
    save(form, (values, callbacks: RunProps<ACHDestination>) => sendAsync(recipientId, values, callbacks), onSuccess);
  return { form, handleSubmit, recipient, loading, errorMessage };
}

/** Wire details are sent whole. This lets a save leave alone the account or the address that the member hasn't changed. */
function keepOthers(
  recipientId: string,
  destination: FedwireDestination,
  values: WireDestinationValues,
): RunProps<FedwireDestination>['readFirst'] {
  const split = ({ address, ...account }: WireDestinationValues) => ({ account, address });
  const [wanted, shown] = [split(values), split(transformWireApiFieldsToFormFields(destination))];
  return {
    action: RECIPIENTS.action(),
    rebase(reply: Parameters<typeof RECIPIENTS.store>[0]) {
      const recipient = RECIPIENTS.store(reply).payload.find(({ id }) => id === recipientId);
      // A list may leave out what is known.
      const stored = { ...destination, ...recipient?.fedwire_destination };
      const newest = split(transformWireApiFieldsToFormFields(stored));
      const { account } = isEqual(wanted.account, shown.account) ? newest : wanted;
      const { address } = isEqual(wanted.address, shown.address) ? newest : wanted;
      return API.createOrUpdateWireDestination(recipientId, destination.id, { ...account, address });
    },
  };
}

/** Adds or changes where wires to a recipient go. */
export function useWireDestinationForm(recipientId = '', isPoBoxForbidden = false) {
  const form = WireDestinationForm.useForm();
  const destination = useRecipient(recipientId)?.fedwire_destination;
  useStoredValues(form, destination, transformWireApiFieldsToFormFields);
  const { setValidationSchema } = form;
  useEffect(() => {
    if (isPoBoxForbidden) {
      setValidationSchema(getValidationSchemaNoPoBox());
    }
  }, [isPoBoxForbidden, setValidationSchema]);
  const { sendAsync, loading, errorMessage } = useStoredRequest({
    ...SAVING,
    action: API.createOrUpdateWireDestination,
    store: (fedwire_destination: FedwireDestination, [id]) => actions.updateOne({ id, fedwire_destination }),
    whenInDoubt: {
      ...RECIPIENTS,
      checkReply: ({ account_number }) => requireContent(account_number),
      findReply(recipients, [id, destinationId], payload) {
        const { fedwire_destination: stored } = recipients.find((recipient) => recipient.id === id) ?? {};
        const resend = (values: WireDestinationValues) => API.createOrUpdateWireDestination(id, destinationId, values);
        const isSaved = stored && isEqual(resend(transformWireApiFieldsToFormFields(stored)).options?.payload, payload);
        return isSaved ? stored : undefined;
      },
    },
  });
  const handleSubmit = (onSuccess?: () => void) =>
    save(
      form,
      (values, callbacks: RunProps<FedwireDestination>) => {
        const readFirst = destination ? keepOthers(recipientId, destination, values) : undefined;
        return sendAsync(recipientId, destination?.id, values, { ...callbacks, readFirst });
      },
      onSuccess,
    );
  return { form, handleSubmit, loading, errorMessage };
}
