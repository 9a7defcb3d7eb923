/*
 * Shows the member's profile as a plain list or in tabs, depending on who is signed in. Business
 * users get one tab for their own data and one for addresses. Personal users get a second tab for
 * memberships if that feature is enabled. The lists take their rows from the hooks in
 * `profileFields` and pass them to `FieldList`, so this code decides which rows appear, not how
 * they look.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useFetchOrganization } from '@/hooks/organization/organizationRequests';
import { useLastOutcome } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { useFeature, useIsBusinessUser } from '@/library';
import { selectCurrentOrg } from '@/store/slices/organization';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { PAGE } from '@/ui/screens/page';
import { ScreenTitle } from '@/ui/screens/ScreenTitle';
import { TabBar, TabBarScreen } from '@/ui/tabs/TabBar';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { FieldList } from './FieldList';
import { Membership } from './memberships/Membership';
import { useAddressConfig, useBasicFields, useRetailUserConfig } from './profileFields';
import { useFetchPasswordValidators } from './profileRequests';

/**
 * Adds the screen to the typed routes by declaration merging. `undefined` means that it opens
 * without parameters.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    ProfileEdit: undefined;
  }
}

export function ProfileScreen() {
  const { t } = useL10n();
  const { send: fetchValidators } = useFetchPasswordValidators();
  useEffect(() => fetchValidators(), [fetchValidators]);
  return (
    <View style={styles.screen}>
      <ScreenTitle title={t('edit-profile-title', 'Edit profile')} style={PAGE} />
      {useIsBusinessUser() ? <BusinessUserScreen /> : <PersonalUserScreen />}
    </View>
  );
}

function BusinessUserScreen() {
  const { t } = useL10n();
  return (
    <TabBar>
      <TabBarScreen name={t('edit-profile-menu-item-your-info', 'Your info')} component={YourInfoScreen} />
      <TabBarScreen name={t('edit-profile-menu-item-business-info', 'Business info')} component={BusinessInfoScreen} />
    </TabBar>
  );
}

function PersonalUserScreen() {
  const { t } = useL10n();
  if (!useFeature().featureEnabled('account_membership')) {
    return <PersonalUserInfo />;
  }
  return (
    <TabBar>
      <TabBarScreen name={t('edit-profile-menu-item-your-info', 'Your info')} component={PersonalUserInfo} />
      <TabBarScreen name={t('edit-profile-menu-item-membership', 'Membership')} component={Membership} />
    </TabBar>
  );
}

function YourInfoScreen() {
  return <FieldList fields={useBasicFields()} />;
}

function PersonalUserInfo() {
  return <FieldList fields={useRetailUserConfig()} />;
}

function BusinessInfoScreen() {
  const { t } = useL10n();
  const orgId = useSelector(selectCurrentOrg);
  const request = useFetchOrganization();
  const { send } = request;
  // Does nothing while no organization is known. It serves both the first load and the retry from
  // the placeholder.
  const reload = () => {
    if (orgId) {
      const error = t('edit-profile-toast-error-load-business', 'Unable to load organization');
      send(orgId, { messaging: { toast: { error } } });
    }
  };
  // `reload` is a new function in each render, so the effect depends on the values that it uses.
  // With `reload` itself as a dependency, each render would start another request.
  useEffect(reload, [orgId, send, t]);
  const outcome = useLastOutcome([request]);
  // The placeholder is rendered only while there are no address rows, so a failed request doesn't
  // hide an address that is already known.
  return (
    <FieldList fields={useAddressConfig()}>
      <ListPlaceholder
        outcome={outcome}
        errorMessage={t('edit-profile-error-load-business', 'We cannot load your business. Please tap to try again.')}
        reload={reload}
      >
        <TextComponent p1>{t('edit-profile-label-empty', 'List empty')}</TextComponent>
      </ListPlaceholder>
    </FieldList>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.WHITE } });
