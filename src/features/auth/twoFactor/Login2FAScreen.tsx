import type { StaticScreenProps } from '@react-navigation/native';
import type { TwoFactorDevice } from './challenge';
import { TwoFactorAuth } from './TwoFactorAuth';
import { useTFALoginApi } from './useTFALoginApi';

type Login2FAScreenProps = StaticScreenProps<{ username: string; password: string; devices: TwoFactorDevice[] }>;

/** The second step of a sign-in on a device that the bank doesn't know. */
export function Login2FAScreen({ route }: Login2FAScreenProps) {
  const { username, password, devices } = route.params;
  return <TwoFactorAuth api={useTFALoginApi({ username, password })} devices={devices} />;
}
