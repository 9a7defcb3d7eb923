import type { SentOrgUser } from '@/hooks/organization/organizationRequests';
import { useL10n } from '@/l10n';
import type { OrgUsersReply } from '@/store/slices/orgUsers';
import { useSimpleConfirmationDrawer } from '@/ui/drawers';
import { breakAddress } from '@/ui/text/breakAddress';
import type { JoinedUser } from './orgUsers';
import { useEditUser } from './useEditUser';

/** A reply without the change that was asked for counts as a refusal. Whoever never joined is only invited again. */
function checkIsLetIn(reply: OrgUsersReply): void {
  if (!('organization_user' in reply) || reply.organization_user.status === 'Inactive') {
    throw new Error('The user is still deactivated.');
  }
}

const describeActive = ({ firstName, lastName, phone, email, userId, role }: JoinedUser): SentOrgUser => ({
  first_name: firstName,
  last_name: lastName,
  email,
  phone: phone ?? undefined,
  uuid: userId ?? undefined,
  role,
  status: 'Active',
});

/** Gives the function that asks whether somebody is to be let in again. */
export function useReactivateUserDrawer({ id, email }: JoinedUser) {
  const { t } = useL10n();
  const { edit } = useEditUser(id);
  const reactivate = () => {
    const toast = {
      success: t('access-manager-toast-success-reactivate', 'User reactivated.'),
      error: t('access-manager-toast-error-reactivate', 'Unable to reactivate user.'),
    };
    edit(describeActive, { toast, onData: checkIsLetIn });
  };
  const name = email ? breakAddress(email) : t('access-manager-label-this-user', 'this user');
  const drawer = useSimpleConfirmationDrawer({
    title: t('access-manager-title-reactivate', 'Reactivate user'),
    description: t('access-manager-description-reactivate', `Are you sure you want to reactivate ${name}?`, { name }),
    confirmLabel: t('access-manager-button-reactivate', 'Yes, reactivate'),
    confirmAction: reactivate,
    cancelLabel: t('access-manager-button-cancel', 'Cancel'),
    cancelAction: () => {},
  });
  return drawer.open;
}
