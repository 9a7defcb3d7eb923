import { useEffect, useEffectEvent, useRef } from 'react';
import { logFirebaseEvent } from '@/analytics';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { directDeposit } from '@/library';

/** The two ways to a direct deposit. The first needs a token, which is fetched before anybody asks for it. */
export function useDirectDeposit() {
  const { navigate } = useNavigate();
  const { fetchSSOToken } = directDeposit.useGetDirectDepositSSOToken();
  const linkToken = useRef('');

  const prepare = useEffectEvent(() =>
    fetchSSOToken({
      onData: ({ token }) => {
        linkToken.current = token;
      },
      onError: () => logFirebaseEvent('direct_deposit', 'Error getting SSO token'),
    }),
  );
  useEffect(() => prepare(), []);

  return {
    navigateToSSO: () => navigate('DirectDepositSSO', { token: linkToken.current }),
    navigateToManualForm: () => navigate('DirectDepositManual'),
  };
}
