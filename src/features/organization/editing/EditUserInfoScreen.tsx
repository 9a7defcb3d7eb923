/*
 * Shows the contact details of a user in a form and hands the changes to the access level step.
 * Submitting only navigates; the request is sent from the second step. Deactivation is independent
 * of the form and goes through a drawer that is opened from the heading.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { Button } from '@/ui/buttons/Button';
import { TextComponent } from '@/ui/text/TextComponent';
import { ItemSeparator } from '../parts/ItemSeparator';
import { UserInfoForm } from '../parts/UserInfoForm';
import { selectOrgUser } from '../people/orgUsers';
import { findUserInfoChanges, getUserDetails } from '../people/userDetails';
import type { StepProps } from './steps';
import { useDeactivateOrgUserDrawer } from './useDeactivateOrgUserDrawer';

/** The first step: name and contact details. The user can be deactivated here. */
export function EditUserInfoScreen({ route, navigation }: StepProps<'EditUserInfo'>) {
  const { t } = useL10n();
  const { id } = route.params;
  const user = useSelector((state: RootState) => selectOrgUser(state, id));
  const deactivationDrawer = useDeactivateOrgUserDrawer(id, user);
  // Both the starting point of the form and the basis for `findUserInfoChanges`. The two must use
  // the same values, or untouched fields could be taken for edits.
  const initialValues = getUserDetails(user);
  return (
    <UserInfoForm
      title={t('access-manager-title-edit-user-info', 'Edit user info')}
      initialValues={initialValues}
      onSubmit={(values) =>
        navigation.navigate('EditAccessLevel', { id, payload: findUserInfoChanges(initialValues, values) })
      }
    >
      <View style={styles.head}>
        <TextComponent p1 bold primary accessibilityRole="header">
          {t('access-manager-title-user-info', 'User info')}
        </TextComponent>
        <Button
          type="plain"
          label={t('access-manager-button-deactivate-user', 'Deactivate user')}
          onPress={deactivationDrawer.open}
        />
      </View>
      <ItemSeparator />
    </UserInfoForm>
  );
}

/**
 * With long translations or large text, the button wraps below the heading instead of squeezing
 * it. `columnGap` keeps them 16 apart while they share a row.
 */
const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 16,
  },
});
