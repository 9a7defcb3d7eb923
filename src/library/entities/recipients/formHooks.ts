/*
 * Connects the recipient forms to the store and the server. Stored details flow into a form while
 * it has no edits, and `save` validates the form, sends its values and makes them the new pristine
 * ones. The ACH and wire forms also read the current list before sending, so that a save doesn't
 * undo what a colleague has changed in the meantime. If it is unclear whether a save got through,
 * the list of recipients is searched for the saved details.
 */
import isEqual from 'fast-deep-equal';
import { useEffect, useLayoutEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import type { FormState } from '../../forms/formState';
import type { Form } from '../../forms/useLatestForm';
import type { Action } from '../../requests/action';
import { assertHasAnyField } from '../../requests/assertHasAnyField';
import { getServerErrorText } from '../../requests/errorBodies';
import { isReauthenticationCancelled } from '../../requests/errorHandlers';
import { findAddedEntry } from '../../requests/findAddedEntry';
import { NotExecutedError } from '../../requests/ResponseError';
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
import { type StateWithRecipients, selectOneRecipient } from './selectors';
import { type ACHDestination, actions, type FedwireDestination, type RecipientRecord } from './slice';

/** Result of saving a form. "invalid" sets errors at the fields, and "refused" sets `errorMessage`. */
type SaveOutcome = 'saved' | 'invalid' | 'refused';

/**
 * Thrown while the request is still being prepared, so the member's details aren't sent. Its own
 * class lets `showErrorReason` tell this case from failures that need a message.
 */
class AccountChangedError extends NotExecutedError {
  override name = 'AccountChangedError';
}

const showErrorReason = async (error: unknown, setErrorMessage: (text: string) => void) => {
  // No message is needed if the member has cancelled the re-authentication, or already sees that a colleague has
  // changed the account.
  if (!(isReauthenticationCancelled(error) || error instanceof AccountChangedError)) {
    setErrorMessage(await getServerErrorText(error));
  }
};

const SAVING = { isReplaceable: true, onError: showErrorReason } as const;

/**
 * A failure of `send` becomes "refused" instead of a rejection, so callers must check the outcome.
 * The text for the member comes from the `onError` callback in `SAVING`.
 */
async function save<Values extends object, Reply>(
  { submitForm, resetForm }: Pick<FormState<Values>['actions'], 'submitForm' | 'resetForm'>,
  send: (values: Values, callbacks: RunProps<Reply>) => Promise<unknown>,
  onSuccess?: (reply: Reply) => void,
): Promise<SaveOutcome> {
  const result = await submitForm();
  if (!result.success) {
    return 'invalid';
  }
  const callbacks = {
    onSuccess(reply: Reply) {
      // Makes the submitted values the pristine ones before the caller's `onSuccess` runs. The
      // form then no longer counts as edited, so it can follow the store again, for example if the
      // save has kept a colleague's newer account.
      resetForm({ values: result.values });
      onSuccess?.(reply);
    },
  };
  const reply = await send(result.values, callbacks).catch(() => undefined);
  // A `send` that resolves to nothing counts as refused too, so it must resolve to something
  // truthy on success.
  return reply ? 'saved' : 'refused';
}

/**
 * Has the fields of both kinds, so that one hook can read either. The `id` is only declared for
 * wire destinations and stays undefined for ACH.
 */
type Destination = ACHDestination & FedwireDestination;

interface Details {
  accountNumber: string;
  routingNumber: string;
  address?: unknown;
}

/** Ignores the address. The account number alone isn't enough, because it is only unique within a bank. */
function isSameAccount(one: Details, other: Details): boolean {
  // Everything but the address is compared, so a different account type also makes a different ACH
  // account. Two wire accounts with the same numbers and different streets are the same.
  return isEqual({ ...one, address: undefined }, { ...other, address: undefined });
}

/**
 * Fills the form with the recipient's stored details until the member edits them. `colleagues` contains the stored
 * details if a colleague has changed the account in the meantime.
 *
 * A save sends all details, so `keepOthers` fetches the current ones first. It keeps an account or address that the
 * member hasn't edited, and cancels the save if it would replace an account that the member hasn't seen.
 */
function useUpdateFormFromRecipient<Values extends Details>(
  form: Form<Values>,
  recipientId: string,
  kind: 'ach_destination' | 'fedwire_destination',
  read: (stored: Destination) => Values,
) {
  // `rebase` runs long after the render, so it has to read the state from the store itself rather
  // than from a selector's result.
  const { getState, dispatch } = useStore<StateWithRecipients>();
  // The details that the member sees when they press Save.
  const seen = useRecipient(recipientId)?.[kind];
  const stored = seen ? read(seen) : undefined;

  const { dirty, values, pristineValues: shown, resetForm } = form;
  // `read` returns a new object on each render, so the comparison by value is what stops the
  // effect below from resetting the form endlessly. Edits in progress are never overwritten.
  const newer = dirty || isEqual(stored, shown) ? undefined : stored;
  // Updates the form before the screen is painted.
  useLayoutEffect(() => {
    if (newer) {
      resetForm({ values: newer });
    }
  }, [resetForm, newer]);

  // True if all three accounts differ. With 1 shown, 2 typed and 3 saved, the member would replace
  // an account they didn't start from. If they haven't edited the account, or typed the same one
  // as the colleague, there is no conflict.
  const isColleagues = (saved: Values, typed: Values) =>
    [shown, typed].every((account) => !isSameAccount(saved, account)) && !isSameAccount(typed, shown);

  const keepOthers = (typed: Values, describe: (values: Values, id?: string) => Action): RunProps['readFirst'] => ({
    action: RECIPIENTS.action(),
    rebase(reply: Parameters<typeof RECIPIENTS.store>[0]) {
      // Stored before the check below, so that the screen can show the colleague's account even if
      // the save is cancelled.
      dispatch(RECIPIENTS.store(reply));
      // The list may omit fields that are already stored.
      const destination: Destination = { ...seen, ...selectOneRecipient(getState(), recipientId)?.[kind] };
      const newest = read(destination);
      // The second condition lets the member insist. With 1 shown and seen, 2 typed and 3 fetched,
      // the first save is cancelled. The store now contains 3, so on the next attempt `seen` is 3
      // as well and the typed account is sent.
      if (isColleagues(newest, typed) && !isSameAccount(newest, read(seen ?? {}))) {
        throw new AccountChangedError('A colleague has just saved another account.');
      }
      // The account and the address are chosen separately. If the member has edited only the city
      // and a colleague only the account number, the request contains both changes.
      const account = isSameAccount(typed, shown) ? newest : typed;
      const { address } = isEqual(typed.address, shown.address) ? newest : typed;
      // Takes the id from the fetched list, so a wire destination that a colleague has added
      // meanwhile is updated rather than created a second time.
      return describe({ ...account, ...(address !== undefined && { address }) }, destination.id);
    },
  });
  return { colleagues: stored && isColleagues(stored, values) ? stored : undefined, keepOthers };
}

/** Form for a recipient's profile. Saving creates a new recipient if `id` is undefined. */
export function useRecipientProfileForm(id?: string) {
  const known = useSelector(({ recipients }: StateWithRecipients) => recipients.byId);
  const form = RecipientProfileForm.useForm();
  const stored = useRecipient(id);
  const { resetForm } = form;
  // Reset on mount, not on unmount: a closed screen may still be saving the form's values.
  useLayoutEffect(() => {
    resetForm(stored && { values: transformRecipientApiFieldsToFormFields(stored) });
  }, [resetForm, stored]);
  const { sendAsync, loading, errorMessage } = useStoredRequest({
    ...SAVING,
    action: API.createOrUpdateRecipientProfile,
    // Here `known` is the id from the arguments of the call, not the map above. An existing
    // recipient is merged, which keeps account details that the reply lacks. A new one needs
    // `setOne`, because `updateOne` ignores ids that aren't stored.
    store: (recipient: RecipientRecord, [known]) => (known ? actions.updateOne : actions.setOne)(recipient),
    whenInDoubt: {
      ...RECIPIENTS,
      // Ids that are already stored are ruled out, so an older recipient with the same name isn't
      // mistaken for the new one. The recipient being changed is stored too, but has to remain a
      // candidate.
      findReply: (recipients, [changedId, values]) =>
        findAddedEntry(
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

export function useACHDestinationForm(recipientId = '') {
  const form = ACHDestinationForm.useForm();
  const recipient = useRecipient(recipientId);
  const { colleagues, keepOthers } = useUpdateFormFromRecipient(
    form,
    recipientId,
    'ach_destination',
    transformACHApiFieldsToFormFields,
  );
  const { sendAsync, loading, errorMessage } = useStoredRequest({
    ...SAVING,
    action: API.createOrUpdateACHDestination,
    // The reply describes only the destination, so the recipient's id comes from the arguments of
    // the call.
    store: (ach_destination: ACHDestination, [id]) => actions.updateOne({ id, ach_destination }),
    whenInDoubt: {
      ...RECIPIENTS,
      // `updateOne` replaces the destination as a whole, so storing a reply without an account
      // number would lose the stored one.
      checkReply: ({ account_number }) => assertHasAnyField(account_number),
      findReply(recipients, [id, values]) {
        const { ach_destination: stored } = recipients.find((recipient) => recipient.id === id) ?? {};
        // Compares form values, so fields that the form doesn't have, such as `institution_name`,
        // make no difference.
        return stored && isEqual(transformACHApiFieldsToFormFields(stored), values) ? stored : undefined;
      },
    },
  });
  const handleSubmit = (onSuccess?: () => void) =>
    save(
      form,
      (values, callbacks: RunProps<ACHDestination>) => {
        // Ignores the id that `keepOthers` offers, because ACH details are saved by recipient.
        const readFirst = keepOthers(values, (newest) => API.createOrUpdateACHDestination(recipientId, newest));
        return sendAsync(recipientId, values, { ...callbacks, readFirst });
      },
      onSuccess,
    );
  return { form, handleSubmit, recipient, colleagues, loading, errorMessage };
}

export function useWireDestinationForm(recipientId = '', isPoBoxForbidden = false) {
  const form = WireDestinationForm.useForm();
  const destination = useRecipient(recipientId)?.fedwire_destination;
  const { colleagues, keepOthers } = useUpdateFormFromRecipient(
    form,
    recipientId,
    'fedwire_destination',
    transformWireApiFieldsToFormFields,
  );
  const { setValidationSchema } = form;
  // The schema is created inside the effect because each call returns a new object, which would be
  // useless as a dependency.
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
      checkReply: ({ account_number }) => assertHasAnyField(account_number),
      findReply(recipients, [id, destinationId], payload) {
        const { fedwire_destination: stored } = recipients.find((recipient) => recipient.id === id) ?? {};
        const resend = (values: WireDestinationValues) => API.createOrUpdateWireDestination(id, destinationId, values);
        // Compares with the payload, not with the typed values, because `readFirst` may have put a
        // newer account or address into the request. The stored destination is turned into a
        // payload in the same way to make them comparable.
        const isSaved = stored && isEqual(resend(transformWireApiFieldsToFormFields(stored)).options?.payload, payload);
        return isSaved ? stored : undefined;
      },
    },
  });
  const handleSubmit = (onSuccess?: () => void) =>
    save(
      form,
      (values, callbacks: RunProps<FedwireDestination>) => {
        const readFirst = keepOthers(values, (newest, id) =>
          API.createOrUpdateWireDestination(recipientId, id, newest),
        );
        // The id and values of this render are the starting point. The request that `readFirst`
        // describes uses the id and details from the fetched list.
        return sendAsync(recipientId, destination?.id, values, { ...callbacks, readFirst });
      },
      onSuccess,
    );
  return { form, handleSubmit, colleagues, loading, errorMessage };
}
