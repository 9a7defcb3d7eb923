import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import type { RootState } from '@/store/reducers';
import { Button } from '@/ui/buttons/Button';
import { FloatingAction } from '../parts/FloatingAction';
import { selectOrgUser } from '../people/orgUsers';
import type { UserInfoChanges } from '../people/userDetails';
import { AccessForm } from './AccessForm';
import { type CustomAccessLevel, useAccessForm } from './useAccessForm';
import type { Saving } from './useSaveAccess';

interface EditAccessPermissionsProps {
  /** Whose access it is, how much they may do, and what else was changed about them. */
  payload: UserInfoChanges & { id: string; accessLevel: CustomAccessLevel };
  saving: Saving;
}

/** What a collaborator or viewer may do. */
export function EditAccessPermissions({ payload, saving }: EditAccessPermissionsProps) {
  const { id, accessLevel, ...changes } = payload;
  const user = useSelector((state: RootState) => selectOrgUser(state, id));
  const form = useAccessForm(accessLevel, saving.loading, user);
  // Whoever only has a new number keeps their rights, while an invitation that is sent anew says what it is for.
  const isRoleSent = form.isChanged || user?.status === 'Pending';
  return (
    <View style={styles.form}>
      <AccessForm form={form} />
      <FloatingAction>
        <Button
          label={saving.buttonLabel}
          disabled={isRoleSent ? !form.isComplete : Object.keys(changes).length === 0}
          loading={saving.loading}
          centeredSpinner
          onPress={() => saving.save(isRoleSent ? { ...changes, role: form.buildRole() } : changes)}
        />
      </FloatingAction>
    </View>
  );
}

const styles = StyleSheet.create({ form: { marginTop: 24 } });
