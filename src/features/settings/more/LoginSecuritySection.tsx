/*
 * Renders the security part of the More menu: a heading, the biometric settings, and a row for
 * each security function that the member may use. The hook above the component gathers feature
 * flags, role and permission into plain booleans, and the component only decides what to draw from
 * them. Heading text and icon come from the institution's translated menu configuration, while the
 * row titles are translated here. Two-factor authentication and forgetting the device don't depend
 * on any of these booleans.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { BiometricSettings, useForgetDeviceDrawer } from '@/features/auth';
import { useNavigateTo } from '@/hooks/navigation/useNavigate';
import { useL10n, useTranslatedMobileNavigation } from '@/l10n';
import {
  DUAL_APPROVAL_FEATURES,
  hasDualApprovalPermission,
  type LibraryState,
  ROLE_NAMES,
  useFeature,
  useIsBusinessUser,
  useUser,
} from '@/library';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { HeaderSection, MoreButton } from './MoreButton';
import { isLoginSecuritySection } from './moreItems';
import { PositivePay } from './PositivePay';

/**
 * The element type includes `undefined` so that `includes` accepts the optional `org_role` of a
 * missing user. Such a user matches neither role and doesn't count as a manager.
 */
const MANAGERS: (string | undefined)[] = [ROLE_NAMES.ACCOUNT_HOLDER, ROLE_NAMES.ADMIN];

/** Returns the section's configuration, and which of its entries this member may use. */
function useLoginSecurityContainer() {
  const { featureEnabled, isMobileEnabled } = useFeature();
  const isBusiness = useIsBusinessUser();
  const mayApprove = useSelector((state: LibraryState) => hasDualApprovalPermission(state));
  // With `or`, one enabled feature of the list is enough.
  const hasApprovals = featureEnabled({ or: DUAL_APPROVAL_FEATURES });
  const isManager = MANAGERS.includes(useUser()?.org_role);
  // Dual approvals need three things at once: an enabled approval feature, a business user and the
  // permission to approve. An administrator without that permission therefore sees the user
  // management but no approvals. Positive Pay needs both its general and its mobile flag.
  return {
    loginSecuritySection: useTranslatedMobileNavigation().moreModal.find(isLoginSecuritySection),
    showDualApprovals: hasApprovals && isBusiness && mayApprove,
    showAccessManager: featureEnabled('business_banking') && isManager,
    showPositivePay: featureEnabled('positive_pay') && isMobileEnabled('mobile_positive_pay'),
  };
}

export function LoginSecuritySection() {
  const { t } = useL10n();
  const navigateTo = useNavigateTo();
  const forgetDeviceDrawer = useForgetDeviceDrawer();
  const { loginSecuritySection, showDualApprovals, showAccessManager, showPositivePay } = useLoginSecurityContainer();
  // This return has to stay below the hooks, because React requires the same hooks to run in the
  // same order on each render.
  if (!loginSecuritySection) {
    return null;
  }
  // A press only opens the drawer, so the event counts taps on the row and not devices that were
  // actually forgotten.
  const forgetDevice = () => {
    forgetDeviceDrawer.open();
    logFirebaseEvent('tap_forget_device');
  };
  return (
    <>
      <HeaderSection title={loginSecuritySection.section_name} icon={loginSecuritySection.icon_name} />
      <View style={styles.biometrics}>
        <BiometricSettings />
      </View>
      <ItemSeparator style={styles.separator} />
      {showDualApprovals && (
        <MoreButton
          title={t('more-menu-label-dual-approvals', 'Dual approvals')}
          onPress={() => navigateTo('DualApprovalsScreen', {})}
        />
      )}
      <MoreButton
        title={t('more-menu-label-two-factor-auth', 'Two-factor authentication')}
        chevron
        onPress={() => navigateTo('ManageMFADevices', {})}
      />
      {showAccessManager && (
        <MoreButton
          title={t('more-menu-label-manage-users', 'Manage users')}
          chevron
          onPress={() => navigateTo('AccessManagerUserList', {})}
        />
      )}
      {showPositivePay && <PositivePay />}
      <MoreButton title={t('more-menu-label-forget-device', 'Forget this device')} isLast onPress={forgetDevice} />
    </>
  );
}

const styles = StyleSheet.create({
  // Aligns the rows of `BiometricSettings` with the rows of this menu.
  biometrics: { padding: 5 },
  separator: { marginVertical: 0, marginHorizontal: 20 },
});
