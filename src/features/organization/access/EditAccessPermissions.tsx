/*
 * Finishes the editing of one organization user: shows the access form for the chosen level and
 * hands the result to `saving.save`. Contact changes pass through as they are, and a role built
 * from the form joins them when the form was changed or the user is pending.
 */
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
  /** The user's id, the selected access level, and the changed contact details. */
  payload: UserInfoChanges & { id: string; accessLevel: CustomAccessLevel };
  saving: Saving;
}

export function EditAccessPermissions({ payload, saving }: EditAccessPermissionsProps) {
  // Taking out `id` and `accessLevel` leaves only the contact details, so an empty `changes` means
  // that none of them was edited.
  const { id, accessLevel, ...changes } = payload;
  const user = useSelector((state: RootState) => selectOrgUser(state, id));
  const form = useAccessForm(accessLevel, saving.loading, user);
  // Active users keep an unchanged role. An invitation that is sent again always contains the role.
  const isRoleSent = form.isChanged || user?.status === 'Pending';
  // With a role to send, the button waits for a complete form. Otherwise a single changed contact
  // detail is enough, and without one there is nothing to save.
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
