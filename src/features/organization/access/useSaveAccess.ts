/*
 * Passes the changes from the access forms to `useEditUser`, and chooses the toast messages and
 * the button label by the user's status. The caller gets `save`, the loading flag and the label,
 * and passes them on to whichever form is displayed.
 */
import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import type { SentOrgUser } from '@/hooks/organization/organizationRequests';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { selectOrgUser } from '../people/orgUsers';
import { useEditUser } from '../people/useEditUser';
import { useReturnToUserList } from '../people/useReturnToUserList';

/**
 * Saves a user and returns to the user list. Pending users are invited again. All access levels share one instance, so
 * that only one save runs at a time.
 */
export function useSaveAccess(id: string) {
  const { t } = useL10n();
  const returnToTeam = useReturnToUserList();
  const isPending = useSelector((state: RootState) => selectOrgUser(state, id)?.status === 'Pending');
  const { edit, loading } = useEditUser(id);
  const save = (changes: SentOrgUser) => {
    logFirebaseEvent('tap_reinvite_user');
    // The return to the user list hangs on `onSuccess`, so after a failed save the form stays open
    // with its input, and the user can try again.
    edit(() => changes, {
      describeOutcome: ({ status }) => ({
        success:
          status === 'Pending'
            ? t('access-manager-toast-success-resend', 'Invite sent.')
            : t('access-manager-toast-success-save', 'Changes saved.'),
        error: t(
          'access-manager-toast-error-save',
          'Unable to update user. Please check your information and try again.',
        ),
      }),
      onSuccess: returnToTeam,
    });
  };
  // The label follows the status in the store, whereas the success message follows the status
  // passed to `describeOutcome`.
  const buttonLabel = isPending
    ? t('access-manager-button-resend', 'Resend invite')
    : t('access-manager-button-save', 'Save');
  return { save, loading, buttonLabel };
}

export type Saving = ReturnType<typeof useSaveAccess>;
