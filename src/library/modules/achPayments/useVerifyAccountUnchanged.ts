import isEqual from 'fast-deep-equal';
import { RECIPIENTS, type RecipientRecord, useFetchUncachedRecipients } from '../../entities/recipients';
import { useLibrary } from '../../provider/useLibrary';
import { getErrorResponse } from '../../requests/ResponseError';

/** Undefined if the member hasn't seen the recipient, and null if a toast reported its deletion. */
type ReviewedRecipient = RecipientRecord | null | undefined;

interface ConfirmationOptions {
  /** True if the member may lack permission to view recipients. The payment is then sent without this check. */
  canBeForbidden?: boolean;
  /** Returns the toast message for a changed account. `newest` is undefined if the bank doesn't list the recipient. */
  describeChange?: (newest: RecipientRecord | undefined, reviewed: ReviewedRecipient) => string | undefined;
  /** Id of the error toasts. A new toast replaces the previous one with the same id. */
  uniqueId?: string;
}

const getAccountNumbers = (recipient: ReviewedRecipient) =>
  recipient && [recipient.ach_destination?.account_number, recipient.ach_destination?.routing_number];

/**
 * Returns a function that reloads the recipients and resolves to true if the recipient's account is still the one that
 * the member has reviewed. Otherwise it shows a toast, but by default none for a deleted recipient.
 */
export function useVerifyAccountUnchanged({
  canBeForbidden = false,
  describeChange,
  uniqueId,
}: ConfirmationOptions = {}) {
  const readRecipients = useFetchUncachedRecipients();
  const { throwToast } = useLibrary('toasts');
  const translations = useLibrary('translations');

  const translate = (id: string, english: string) => translations.getString(id, null, english);
  const describeChangedAccount = (newest: RecipientRecord | undefined) =>
    newest &&
    translate(
      'ach-payment-account-changed',
      'Somebody else has just changed the recipient’s account. Please check it and try again.',
    );

  return async (recipientId: string, reviewed: ReviewedRecipient): Promise<boolean> => {
    let isForbidden = false;
    const notify = (message?: string) => message && throwToast({ kind: 'error', message, uniqueId });
    const reply = await readRecipients({
      onError(error) {
        isForbidden = canBeForbidden && getErrorResponse(error)?.status === 403;
        if (!isForbidden) {
          notify(
            translate('ach-payment-account-unknown', 'We could not check the recipient’s account. Please try again.'),
          );
        }
      },
    }).catch(() => undefined);
    if (!reply) {
      return isForbidden;
    }
    // Not the stored recipient, which can contain the member's own change instead of a colleague's.
    const newest = RECIPIENTS.store(reply).payload.find(({ id }) => id === recipientId);
    const isSame = isEqual(getAccountNumbers(reviewed), getAccountNumbers(newest ?? null));
    if (!isSame) {
      notify((describeChange ?? describeChangedAccount)(newest, reviewed));
    }
    return isSame;
  };
}
