import { Keyboard } from 'react-native';
import { LINKED_NUMBERS, useFetchMemberships, useFindLinked } from '@/hooks/memberships/membershipRequests';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { type Action, createRecordReader, useStoredRequest } from '@/library';
import type { SubmitCallback } from '@/ui/boundForm';
import { toDateString } from '@/ui/drawers/calendar/days';
import { useReturnToManagement } from './useReturnToManagement';

export interface MemberNumberForm {
  userCategory?: 'personal' | 'business';
  primaryAccountNumber?: string;
  ssn?: string;
  /** The empty text while it isn't whole. */
  dateOfBirth?: Date | '';
  /** What the server has warned of and would accept all the same. */
  ignoreWarnings?: unknown[];
}

interface LinkReply {
  message?: string;
}

const readReply = createRecordReader<LinkReply>({ 'message?': 'text' });

const API = {
  link: ({ userCategory, primaryAccountNumber, ssn, dateOfBirth, ignoreWarnings }: MemberNumberForm): Action => ({
    url: 'accounts/membership',
    options: {
      method: 'POST',
      payload: {
        user_category: userCategory,
        primary_account_number: primaryAccountNumber,
        ssn,
        // At noon it is the same day wherever the server reads it.
        date_of_birth: dateOfBirth && `${toDateString(dateOfBirth)}T12:00:00.000Z`,
        ...(ignoreWarnings && { ignore_warnings: ignoreWarnings }),
      },
    },
  }),
};

/** Links a further member number to the login, and returns to the others. */
export function useLinkMemberNumber() {
  const { throwToast } = useToasts();
  const { t } = useL10n();
  const returnToManagement = useReturnToManagement();
  const { send: fetchMemberships } = useFetchMemberships();
  const findLinked = useFindLinked();
  const { send } = useStoredRequest({
    action: API.link,
    whenInDoubt: {
      ...LINKED_NUMBERS,
      findReply: (reply, [{ primaryAccountNumber }]) => findLinked(reply, primaryAccountNumber),
    },
  });
  return (form: MemberNumberForm, endSubmission: SubmitCallback) => {
    Keyboard.dismiss();
    send(form, {
      messaging: { toast: { error: () => t('member-number-toast-error-link', 'Error linking account number.') } },
      onData: (reply) => {
        const message = readReply(reply).message || t('member-number-toast-success-link', 'Account number linked.');
        throwToast({ kind: 'success', message });
      },
      onSuccess: () => {
        endSubmission();
        fetchMemberships(true);
        returnToManagement();
      },
      onError: endSubmission,
    });
  };
}
