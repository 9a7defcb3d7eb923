import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useEditOrgUser } from '@/hooks/organization/organizationRequests';
import type { RootState } from '@/store/reducers';
import { selectCurrentOrg } from '@/store/slices/organization';
import { Button } from '@/ui/buttons/Button';
import { FloatingAction } from '../parts/FloatingAction';
import { selectOrgUser } from '../people/orgUsers';
import type { UserInfoChanges } from '../people/userDetails';
import { AccessForm } from './AccessForm';
import type { AccessChoices } from './buildRole';
import { useAccessForm } from './useAccessForm';

interface EditAccessPermissionsProps {
  /** Whose access it is, how much they may do, and what else was changed about them. */
  payload: UserInfoChanges & { id: string; accessLevel: AccessChoices['accessLevel'] };
}

/** Gives a collaborator or viewer a role of their own. */
export function EditAccessPermissions({ payload }: EditAccessPermissionsProps) {
  const { id, accessLevel, ...changes } = payload;
  const form = useAccessForm(accessLevel, id);
  const { save, loading, isPending } = useSaveAccess(id);
  return (
    <View style={styles.form}>
      <AccessForm form={form} />
      <FloatingAction>
        <Button
          label={isPending ? 'Resend invite' : 'Save'}
          disabled={!form.isComplete}
          loading={loading}
          centeredSpinner
          onPress={() => save({ ...changes, role: form.buildRole() })}
        />
      </FloatingAction>
    </View>
  );
}

function useSaveAccess(id: string) {
  const { navigate } = useNavigate();
  const orgId = useSelector(selectCurrentOrg);
  const isPending = useSelector((state: RootState) => selectOrgUser(state, id)?.status === 'Pending');
  const { send, loading } = useEditOrgUser();
  const save = (changes: Parameters<typeof send>[2]) => {
    logFirebaseEvent('tap_reinvite_user');
    if (orgId) {
      send(orgId, id, changes, {
        messaging: {
          toast: {
            success: isPending ? 'Invite sent.' : 'Changes saved.',
            error: 'Unable to update user. Please check your information and try again.',
          },
        },
        onSuccess: () => navigate('AccessManagerUserList'),
      });
    }
  };
  return { save, loading, isPending };
}

const styles = StyleSheet.create({ form: { marginTop: 24 } });
