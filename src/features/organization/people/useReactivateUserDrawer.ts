import { useSelector } from 'react-redux';
import { useEditOrgUser } from '@/hooks/organization/organizationRequests';
import { selectCurrentOrg } from '@/store/slices/organization';
import type { OrgUsersReply } from '@/store/slices/orgUsers';
import { useSimpleConfirmationDrawer } from '@/ui/drawers';
import { breakAddress } from '@/ui/text/breakAddress';
import type { JoinedUser } from './orgUsers';

const TEXTS = { toast: { success: 'User reactivated.', error: 'Unable to reactivate user.' } };

/** A reply without the change that was asked for counts as a refusal. */
function checkIsActive(reply: OrgUsersReply): void {
  if (!('organization_user' in reply) || reply.organization_user.status !== 'Active') {
    throw new Error('The user is still not active.');
  }
}

/** Gives the function that asks whether somebody is to be let in again. */
export function useReactivateUserDrawer({ id, firstName, lastName, phone, email, userId, role }: JoinedUser) {
  const orgId = useSelector(selectCurrentOrg);
  const { send } = useEditOrgUser();
  const reactivate = () => {
    if (orgId) {
      const person = {
        first_name: firstName,
        last_name: lastName,
        email,
        phone: phone ?? undefined,
        uuid: userId ?? undefined,
      };
      send(orgId, id, { ...person, role, status: 'Active' }, { messaging: TEXTS, onData: checkIsActive });
    }
  };
  const drawer = useSimpleConfirmationDrawer({
    title: 'Reactivate user',
    description: `Are you sure you want to reactivate ${email ? breakAddress(email) : 'this user'}?`,
    confirmLabel: 'Yes, reactivate',
    confirmAction: reactivate,
    cancelLabel: 'Cancel',
    cancelAction: () => {},
  });
  return drawer.open;
}
