/*
 * Collects the accounts and permissions for the chosen level and sends the invitation with a role
 * built from the form. Unlike an administrator's invitation, this one carries no `role_uuid`,
 * because the role is put together here and not taken from the organisation's list.
 */
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { FormScreen } from '@/ui/screens/FormScreen';
import { AccessForm } from '../access/AccessForm';
import { useAccessForm } from '../access/useAccessForm';
import type { StepProps } from './steps';
import type { Invitation } from './useSendInvitation';

/** The last step: accounts and permissions of a collaborator or viewer. */
export function AccessPermissionsScreen({
  route,
  invitation,
}: StepProps<'AccessPermissions'> & { invitation: Invitation }) {
  const { t } = useL10n();
  const { user, accessLevel } = route.params;
  // The form is told about a running request, so that its choices stay as they were sent.
  const form = useAccessForm(accessLevel, invitation.loading);
  return (
    <FormScreen
      title={t('access-manager-title-new-user', 'Add a new user')}
      footer={
        <Button
          label={t('access-manager-button-invite', 'Send invite')}
          disabled={!form.isComplete}
          loading={invitation.loading}
          centeredSpinner
          onPress={() => invitation.invite({ ...user, role: form.buildRole() })}
        />
      }
    >
      <AccessForm form={form} />
    </FormScreen>
  );
}
