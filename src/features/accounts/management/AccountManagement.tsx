/*
 * Puts the linked member numbers and the external accounts on one scrolling page and adds a header
 * button for a new external account. Feature flags and the kind of user decide which sections
 * appear. The memberships are requested here and their outcome is passed down, whereas the
 * external accounts section loads its own data. The header is set from a separate hook, which
 * shares the ACH flag with the page.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useFetchMemberships } from '@/hooks/memberships/membershipRequests';
import { useFetchIfMissing } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { useFeature, useInstitution, useIsBusinessUser, useReferenceTo } from '@/library';
import { HeaderIcon } from '@/ui/drawers/frame';
import { KAScrollView, KeyboardPadding } from '@/ui/keyboard';
import { COLUMN } from '@/ui/screens/page';
import { SectionHeader } from '@/ui/sections/SectionHeader';
import { Colors } from '@/ui/theme/Colors';
import { ExternalAccounts } from './ExternalAccounts';
import { LinkedInternalAccounts } from './LinkedInternalAccounts';
import { useOpenAddExternalAccount } from './useOpenAddExternalAccount';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    AccountManagement: undefined;
  }
}

/** Accounts linked to the member's login: under other member numbers of this institution, and at other banks. */
export function AccountManagement() {
  const { t } = useL10n();
  const { featureEnabled, isMobileEnabled } = useFeature();
  const isAchEnabled = featureEnabled('ach');
  // With this feature flag, consumers link member numbers in their profile. Business profiles have no such section.
  const isInProfile = !useIsBusinessUser() && isMobileEnabled('mobile_link_account_v2');
  // Tells whether the section is offered, not whether the member has linked anything. With both
  // flags on, a consumer gets false because the profile covers it, and a business user gets true.
  const hasMemberships = featureEnabled('account_membership') && !isInProfile;
  const institutionShortName = useInstitution()?.short_name ?? '';
  // Hooks can't be called conditionally, so a section that isn't offered is reported as "not
  // missing", which avoids a needless request.
  const memberships = useFetchIfMissing(!hasMemberships, useFetchMemberships(), false);
  useManagementHeader(isAchEnabled);
  return (
    <>
      <KAScrollView
        config={ABOVE_KEYBOARD}
        keyboardShouldPersistTaps="handled"
        style={styles.screen}
        contentContainerStyle={COLUMN}
      >
        {hasMemberships && <LinkedInternalAccounts institutionShortName={institutionShortName} known={memberships} />}
        <SectionHeader section={{ title: t('account-management-title-external', 'EXTERNAL ACCOUNTS') }} />
        {isAchEnabled && <ExternalAccounts institutionShortName={institutionShortName} />}
      </KAScrollView>
      <KeyboardPadding />
    </>
  );
}

function useManagementHeader(isAchEnabled: boolean): void {
  const { t } = useL10n();
  const { setOptions } = useNavigation();
  const { add, mayAdd, prompting } = useOpenAddExternalAccount();
  // The header button calls the latest `add` through this reference. The effect below therefore
  // needn't list `add` as a dependency and set the header again whenever that function changes.
  const latestAdd = useReferenceTo(add);
  const addLabel = t('account-management-button-add', 'Add');
  const headerTitle = t('screen-title-account-management', 'Account management');
  // `headerRight` is passed even when undefined, so that a button set earlier disappears once
  // adding is no longer allowed. While `prompting` is true the button stays visible but disabled.
  useLayoutEffect(() => {
    const headerRight =
      mayAdd && isAchEnabled
        ? () => <HeaderIcon iconName="plus" label={addLabel} disabled={prompting} onPress={() => latestAdd.current()} />
        : undefined;
    setOptions({ headerTitle, headerRight });
  }, [setOptions, headerTitle, addLabel, mayAdd, isAchEnabled, prompting, latestAdd]);
}

/**
 * Defined outside the component so that the scroll view gets the same object on each render.
 */
const ABOVE_KEYBOARD = { endsAtKeyboard: true };

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.WHITE } });
