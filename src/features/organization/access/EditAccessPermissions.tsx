import isEqual from 'fast-deep-equal';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import type { RootState } from '@/store/reducers';
import { Button } from '@/ui/buttons/Button';
import { FloatingAction } from '../parts/FloatingAction';
import { selectOrgUser, selectRoleNameByOrgUserID } from '../people/orgUsers';
import type { UserInfoChanges } from '../people/userDetails';
import { AccessForm } from './AccessForm';
import type { AccessChoices } from './buildRole';
import { type AccessFormState, useAccessForm } from './useAccessForm';
import type { Saving } from './useSaveAccess';

interface EditAccessPermissionsProps {
  /** Whose access it is, how much they may do, and what else was changed about them. */
  payload: UserInfoChanges & { id: string; accessLevel: AccessChoices['accessLevel'] };
  saving: Saving;
}

/**
 * A role says less than the bank may hold about somebody. Whoever only has a new number keeps theirs, while an invitation
 * that is sent anew needs one.
 */
function useAreRightsChanged({ choices, buildRole }: AccessFormState, id: string): boolean {
  const isPending = useSelector((state: RootState) => selectOrgUser(state, id)?.status === 'Pending');
  const currentLevel = useSelector((state: RootState) => selectRoleNameByOrgUserID(state, id));
  const untouched = useAccessForm(choices.accessLevel, id);
  return isPending || currentLevel !== choices.accessLevel || !isEqual(buildRole(), untouched.buildRole());
}

/** Gives a collaborator or viewer a role of their own. */
export function EditAccessPermissions({ payload, saving }: EditAccessPermissionsProps) {
  const { id, accessLevel, ...changes } = payload;
  const form = useAccessForm(accessLevel, id);
  const areRightsChanged = useAreRightsChanged(form, id);
  return (
    <View style={styles.form}>
      <AccessForm form={form} />
      <FloatingAction>
        <Button
          label={saving.buttonLabel}
          disabled={areRightsChanged ? !form.isComplete : Object.keys(changes).length === 0}
          loading={saving.loading}
          centeredSpinner
          onPress={() => saving.save(areRightsChanged ? { ...changes, role: form.buildRole() } : changes)}
        />
      </FloatingAction>
    </View>
  );
}

const styles = StyleSheet.create({ form: { marginTop: 24 } });
