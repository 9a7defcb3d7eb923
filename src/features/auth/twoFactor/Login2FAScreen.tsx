import type { ScreenProps } from '@/hooks/navigation/routes';
import type { TwoFactorDevice } from './challenge';
import { TwoFactorAuth } from './TwoFactorAuth';
import { useTFALoginApi } from './useTFALoginApi';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    Login2FAScreen: { username: string; password: string; devices: TwoFactorDevice[] };
  }
}

/** Second step of a sign-in on a device that the bank doesn't recognise. */
export function Login2FAScreen({ route }: ScreenProps<'Login2FAScreen'>) {
  const { username, password, devices } = route.params;
  return <TwoFactorAuth api={useTFALoginApi({ username, password })} devices={devices} />;
}
