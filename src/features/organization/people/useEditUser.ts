import { useSelector, useStore } from 'react-redux';
import { type SentOrgUser, useEditOrgUser, useFetchOrgUsers } from '@/hooks/organization/organizationRequests';
import { useL10n } from '@/l10n';
import { useErrorToast } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectCurrentOrg } from '@/store/slices/organization';
import { haveSamePermissions } from '@/store/slices/orgRoleRecords';
import type { OrgUsersReply } from '@/store/slices/orgUsers';
import { getAccessLevel, type JoinedUser, selectOrgUser } from './orgUsers';

interface Callbacks {
  /** What the administrator is told of the outcome. By then they may have found that somebody has joined. */
  describeOutcome(user: JoinedUser): { success: string; error: string };
  onData?(reply: OrgUsersReply): void;
  onSuccess?(): void;
}

/**
 * Changes somebody of the organisation. A role is sent whole, as is whoever is let in again, and made from what is old it
 * would undo what another administrator has changed meanwhile. So the bank is asked first, and nothing is sent that rests on
 * an old role. The changes are described from its answer.
 */
export function useEditUser(id: string) {
  const { t } = useL10n();
  const orgId = useSelector(selectCurrentOrg);
  const store = useStore<RootState>();
  const conflict = useErrorToast();
  const { send: fetchUsers, sendAsync: refetchUsers, loading: isChecking } = useFetchOrgUsers();
  const { send, loading } = useEditOrgUser();
  const findUser = () => selectOrgUser(store.getState(), id);

  const edit = (describeChanges: (user: JoinedUser) => SentOrgUser, { describeOutcome, ...callbacks }: Callbacks) => {
    const shown = findUser();
    if (!orgId || !shown) {
      return;
    }
    const changes = describeChanges(shown);
    if (!changes.role && !changes.status) {
      send(orgId, id, changes, { messaging: { toast: describeOutcome(shown) }, ...callbacks });
      return;
    }
    // Whoever has accepted their invitation meanwhile was changed by nobody.
    const isAsShown = (user: JoinedUser | null) =>
      user !== null &&
      (user.status === 'Inactive') === (shown.status === 'Inactive') &&
      getAccessLevel(user) === getAccessLevel(shown) &&
      haveSamePermissions(user.role ?? {}, shown.role ?? {});
    // The administrator may have taken their time to confirm who they are.
    const beforeRetry = async () => {
      await refetchUsers(orgId);
      if (!isAsShown(findUser())) {
        throw new Error('Somebody else has changed the role.');
      }
    };
    fetchUsers(orgId, {
      messaging: { toast: { error: describeOutcome(shown).error } },
      onSuccess() {
        const user = findUser();
        if (user && isAsShown(user)) {
          conflict.takeBack();
          const messaging = { toast: describeOutcome(user) };
          send(orgId, id, describeChanges(user), { messaging, beforeRetry, ...callbacks });
          return;
        }
        conflict.tell(
          t(
            'access-manager-toast-error-changed-meanwhile',
            'Somebody else has just changed what this person may do. Please check it and try again.',
          ),
        );
      },
    });
  };
  return { edit, loading: isChecking || loading };
}
