/*
 * Lets the user choose an access level and shows what that level needs to be saved. For
 * administrators, the save button is here and sends the changes prepared by
 * `useEditAccessLevelContainer`. For the other levels, `EditAccessPermissions` takes over, with
 * the changes from the first step and the same `saving` object. Until a level is known, neither is
 * displayed.
 */
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { useSlowTapGuard } from '@/ui/taps/doubleTap';
import { EditAccessPermissions } from '../access/EditAccessPermissions';
import type { Saving } from '../access/useSaveAccess';
import { AccessLevels } from '../parts/AccessLevels';
import { FloatingAction, FloatingActionHost } from '../parts/FloatingAction';
import { FormHeader } from '../parts/FormHeader';
import type { StepProps } from './steps';
import { useEditAccessLevelContainer } from './useEditAccessLevelContainer';

/** The second step: the access level and, for collaborators and viewers, the permissions. */
export function EditAccessLevel({
  route,
  saving: { save, ...progress },
}: StepProps<'EditAccessLevel'> & { saving: Saving }) {
  const { t } = useL10n();
  // `payload` holds the changes to the contact details from the first step. Nothing has been sent
  // yet, so they must go into the request of this step, whichever level is chosen.
  const { id, payload } = route.params;
  // Both ways to save receive this one wrapped function, so switching the level doesn't get round
  // the guard. The loading flag and the label pass through unchanged.
  const saving = { ...progress, save: useSlowTapGuard(save) };
  const { accessLevel, setAccessLevel, roles, ...admin } = useEditAccessLevelContainer(id, payload);
  return (
    <FloatingActionHost title={t('access-manager-title-edit-access-level', 'Edit access level')}>
      <FormHeader title={t('access-manager-title-access-level', 'Access level')} />
      <AccessLevels selected={accessLevel} disabled={saving.loading} onSelect={setAccessLevel} />
      {accessLevel === 'Admin' && (
        <FloatingAction>
          <Button
            label={saving.buttonLabel}
            disabled={admin.disableButtonAdmin}
            loading={saving.loading}
            centeredSpinner
            onPress={() => saving.save(admin.changes)}
          />
        </FloatingAction>
      )}
      {accessLevel && accessLevel !== 'Admin' && (
        <EditAccessPermissions payload={{ id, accessLevel, ...payload }} saving={saving} />
      )}
      {/* Below the checkboxes, so that they don't move when this error message appears. */}
      {roles.isMissing && (
        <View style={styles.notice}>
          <ListPlaceholder
            outcome={roles.outcome}
            errorMessage={t(
              'access-manager-error-access-levels',
              'We cannot load the access levels. Please tap to try again.',
            )}
            reload={roles.reload}
          />
        </View>
      )}
    </FloatingActionHost>
  );
}

/**
 * Separates the error message from the checkboxes above it.
 */
const styles = StyleSheet.create({ notice: { marginTop: 12 } });
