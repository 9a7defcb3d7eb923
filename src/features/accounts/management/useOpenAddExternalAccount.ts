import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useSudoContext } from '@/hooks/session/SudoContext';
import { PERMISSION, useBusinessFeature, useInstitution } from '@/library';

/** `add` opens the form for a new external account, after re-authentication if the institution requires it. */
export function useOpenAddExternalAccount() {
  const { navigate } = useNavigate();
  const { handleCallback, prompting } = useSudoContext();
  const open = () => navigate('AccountAddExternal');
  const mustConfirmIdentity = useInstitution()?.sudo_mode_required_for_add_external_account;
  const mayAdd = useBusinessFeature(PERMISSION.BUSINESS_FEATURES.ADD_EXTERNAL_ACCOUNT);
  return { add: mustConfirmIdentity ? handleCallback(open) : open, mayAdd, prompting };
}
