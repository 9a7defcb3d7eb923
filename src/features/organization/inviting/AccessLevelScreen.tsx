/*
 * Lets the member pick the access level of the person entered in the previous step. "Admin" is
 * sent from here with the organisation's role, while the other levels carry the user and the level
 * on to the permissions step. The level is kept in the shared `invitation`, so the cards, the
 * button label and the press handler all follow the same value.
 */
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { ErrorBanner } from '@/ui/lists/ErrorBanner';
import { FormScreen } from '@/ui/screens/FormScreen';
import { useSlowTapGuard } from '@/ui/taps/doubleTap';
import { EarlyTapGuard } from '@/ui/taps/EarlyTapGuard';
import { AccessLevels } from '../parts/AccessLevels';
import { FormHeader } from '../parts/FormHeader';
import type { StepProps } from './steps';
import { useAccessLevelContainer } from './useAccessLevelContainer';
import type { Invitation } from './useSendInvitation';

/** The second step: the access level. For administrators, it is the last step. */
export function AccessLevelScreen({
  route,
  navigation,
  invitation,
}: StepProps<'AccessLevel'> & { invitation: Invitation }) {
  const { t } = useL10n();
  // The values of the first step, which arrive as route parameters and are passed on unchanged.
  const user = route.params;
  const { level, setLevel, loading } = invitation;
  // A missing `role` disables the button for all levels, although only "Admin" sends that role
  // from here.
  const { role, roles, inviteOrgUser } = useAccessLevelContainer(user, invitation);
  // Only the sending is guarded against repeated taps; opening the next step calls `navigate`
  // directly.
  const sendInvite = useSlowTapGuard(inviteOrgUser);
  return (
    <FormScreen
      title={t('access-manager-title-new-user', 'Add a new user')}
      footer={
        <EarlyTapGuard>
          <Button
            label={
              level === 'Admin'
                ? t('access-manager-button-invite', 'Send invite')
                : t('access-manager-button-next', 'Next')
            }
            disabled={!role}
            loading={loading}
            centeredSpinner
            onPress={() =>
              level === 'Admin' ? sendInvite() : navigation.navigate('AccessPermissions', { user, accessLevel: level })
            }
          />
        </EarlyTapGuard>
      }
    >
      <FormHeader title={t('access-manager-title-access-level', 'Access level')} />
      <AccessLevels selected={level} disabled={loading} onSelect={setLevel} />
      <ErrorBanner
        visible={roles.haveFailed}
        message={t('access-manager-error-access-levels', 'We cannot load the access levels. Please tap to try again.')}
        reload={roles.reload}
      />
    </FormScreen>
  );
}
