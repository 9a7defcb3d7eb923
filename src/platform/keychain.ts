import { getGenericPassword, setGenericPassword } from 'react-native-keychain';
import type { Keychain } from './keychain.types';

export const keychain: Keychain = {
  read: (options) => getGenericPassword(options),
  write: async (username, password, options) => Boolean(await setGenericPassword(username, password, options)),
};
