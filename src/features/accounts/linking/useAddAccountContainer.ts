/*
 * Prepares the action that begins account linking, choosing its page by feature flag and its
 * re-authentication step by institution setting.
 */
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { logFirebaseEvent } from '@/analytics';
import { useSudoContext } from '@/hooks/session/SudoContext';
import { useFeature, useInstitution } from '@/library';

/** `start` opens the drawer page for linking an account, after re-authentication if the institution requires it. */
export function useAddAccountContainer() {
  const { navigate } = useNavigation<NavigationProp<ParamListBase>>();
  const { handleCallback, prompting } = useSudoContext();
  const hasIAV = useFeature().featureEnabled('instant_account_verification');
  const mustConfirmIdentity = useInstitution()?.sudo_mode_required_for_add_external_account;

  // The options page is used only when instant verification is on; otherwise manual entry opens
  // directly. The event is logged here, so it is recorded when the page opens, not when
  // re-authentication begins.
  const open = () => {
    navigate(hasIAV ? 'AddAccountOptions' : 'AddAccountManual', {});
    logFirebaseEvent('tap_add_account');
  };
  return { start: mustConfirmIdentity ? handleCallback(open) : open, prompting };
}
