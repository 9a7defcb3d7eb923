/*
 * Prefetches the partner's token when the landing screen mounts, so that the partner's page can
 * usually open without a wait. The token and the pending request are kept in refs, and only
 * `isOpening` causes a render.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { logFirebaseEvent } from '@/analytics';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { directDeposit } from '@/library';

/** Returns functions that open the partner's page and the manual form. The partner's token is prefetched. */
export function useDirectDeposit() {
  const { navigate } = useNavigate();
  const { isFocused } = useNavigation();
  const { fetchSSOToken } = directDeposit.useGetDirectDepositSSOToken();
  const linkToken = useRef('');
  const fetching = useRef<Promise<unknown>>(undefined);
  const [isOpening, setIsOpening] = useState(false);

  const fetchToken = () => {
    const onData = ({ token }: { token: string }) => {
      linkToken.current = token;
    };
    const onError = () => logFirebaseEvent('direct_deposit', 'Error getting SSO token');
    // The rejection is swallowed here, so awaiting `fetching` never throws. A failure shows only
    // in `linkToken` staying empty.
    fetching.current = fetchSSOToken({ onData, onError }).catch(() => {});
    return fetching.current;
  };
  const prepare = useEffectEvent(fetchToken);
  useEffect(() => {
    prepare();
  }, []);

  const openSSO = () => navigate('DirectDepositSSO', { token: linkToken.current });
  /** Waits for the prefetched token, and retries if the first request failed. */
  const openSSOWithToken = async () => {
    setIsOpening(true);
    // The order matters: checking the token before the prefetch has settled would send a second
    // request needlessly. If the retry fails too, the page opens with an empty token.
    await fetching.current;
    await (linkToken.current || fetchToken());
    setIsOpening(false);
    // The member may have left during the wait, and the partner's page must not open over another
    // screen.
    if (isFocused()) {
      openSSO();
    }
  };
  return {
    isOpening,
    navigateToSSO: () => (linkToken.current ? openSSO() : openSSOWithToken()),
    navigateToManualForm: () => navigate('DirectDepositManual'),
  };
}
