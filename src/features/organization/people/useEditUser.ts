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
  /**
   * Returns the texts of the toast. `user` is the latest record, whose status may have changed since the form was
   * opened.
   */
  describeOutcome(user: JoinedUser): { success: string; error: string };
  onData?(reply: OrgUsersReply): void;
  onSuccess?(): void;
}

/**
 * Changes a user of the organisation. The bank replaces the whole role, which could undo another administrator's
 * changes. So the users are fetched first, and nothing is sent if the role has changed.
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
    // A user who has just accepted the invitation still counts as unchanged.
    const isAsShown = (user: JoinedUser | null) =>
      user !== null &&
      (user.status === 'Inactive') === (shown.status === 'Inactive') &&
      getAccessLevel(user) === getAccessLevel(shown) &&
      haveSamePermissions(user.role ?? {}, shown.role ?? {});
    // The role may have changed while the administrator was re-authenticating, so it is checked again.
    const beforeRetry = async () => {
      await refetchUsers(orgId);
      if (!isAsShown(findUser())) {
        throw new Error('The displayed user is out of date.');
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
