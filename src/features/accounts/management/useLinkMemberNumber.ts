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
  /** Empty string while the date is incomplete. */
  dateOfBirth?: Date | '';
  /** Warnings from the server that the member has accepted. */
  ignoreWarnings?: unknown[];
}

/** Returns a submit handler that links a member number, and then opens account management. */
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
