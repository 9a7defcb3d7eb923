import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { logFirebaseEvent } from '@/analytics';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { directDeposit } from '@/library';

/** The two ways to a direct deposit. The first needs a token, which is fetched before anybody asks for it. */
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
    fetching.current = fetchSSOToken({ onData, onError }).catch(() => {});
    return fetching.current;
  };
  const prepare = useEffectEvent(fetchToken);
  useEffect(() => {
    prepare();
  }, []);

  const openSSO = () => navigate('DirectDepositSSO', { token: linkToken.current });
  /** The first answer may still be on its way, or have been none. */
  const openSSOWithToken = async () => {
    setIsOpening(true);
    await fetching.current;
    await (linkToken.current || fetchToken());
    setIsOpening(false);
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
