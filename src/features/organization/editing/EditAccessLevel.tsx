import { StyleSheet, View } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { ErrorBanner } from '@/ui/lists/ErrorBanner';
import { EditAccessPermissions } from '../access/EditAccessPermissions';
import { AccessLevels } from '../parts/AccessLevels';
import { FloatingAction, FloatingActionHost } from '../parts/FloatingAction';
import { FormHeader } from '../parts/FormHeader';
import type { StepProps } from './steps';
import { useEditAccessLevelContainer } from './useEditAccessLevelContainer';

/** The second step: how much somebody may do. An administrator may do everything, so that there is no more to choose. */
export function EditAccessLevel({ route }: StepProps<'EditAccessLevel'>) {
  const { id, payload } = route.params;
  const { accessLevel, setAccessLevel, roles, ...admin } = useEditAccessLevelContainer(id, payload);
  return (
    <FloatingActionHost title="Edit access level">
      <FormHeader title="Access level" />
      <AccessLevels selected={accessLevel} onSelect={setAccessLevel} />
      {roles.haveFailed && (
        <View style={styles.notice}>
          <ErrorBanner
            visible
            message="We cannot load the access levels. Please tap to try again."
            reload={roles.reload}
          />
        </View>
      )}
      {accessLevel === 'Admin' && (
        <FloatingAction>
          <Button
            label={admin.buttonLabel}
            disabled={admin.disableButtonAdmin}
            loading={admin.loading}
            centeredSpinner
            onPress={admin.adminUserInvite}
          />
        </FloatingAction>
      )}
      {accessLevel && accessLevel !== 'Admin' && <EditAccessPermissions payload={{ id, accessLevel, ...payload }} />}
    </FloatingActionHost>
  );
}

const styles = StyleSheet.create({ notice: { marginTop: 12 } });
