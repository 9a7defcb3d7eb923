import { Keyboard } from 'react-native';
import { useLinkAccount } from '@/hooks/memberships/membershipRequests';
import { useL10n } from '@/l10n';
import type { SubmitCallback } from '@/ui/boundForm';
import { toDateString } from '@/ui/drawers/calendar/days';
import { useOpenAccountManagement } from './useOpenAccountManagement';

export interface MemberNumberForm {
  userCategory?: 'personal' | 'business';
  primaryAccountNumber?: string;
  ssn?: string;
  /** The empty text while it isn't whole. */
  dateOfBirth?: Date | '';
  /** What the server has warned of and would accept all the same. */
  ignoreWarnings?: unknown[];
}

/** Links a further member number to the login, and returns to the others. */
export function useLinkMemberNumber() {
  const { t } = useL10n();
  const returnToManagement = useOpenAccountManagement();
  const { send } = useLinkAccount();
  return (form: MemberNumberForm, endSubmission: SubmitCallback) => {
    const { userCategory = 'personal', primaryAccountNumber: accountNumber = '', ssn = '', ignoreWarnings } = form;
    const dateOfBirth = form.dateOfBirth ? toDateString(form.dateOfBirth) : '';
    Keyboard.dismiss();
    send(
      { userCategory, accountNumber, ssn, dateOfBirth, ignoreWarnings },
      {
        messaging: { toast: { error: () => t('member-number-toast-error-link', 'Error linking account number.') } },
        onSuccess: () => {
          endSubmission();
          returnToManagement();
        },
        onError: endSubmission,
      },
    );
  };
}
