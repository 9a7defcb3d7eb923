import { ACCESSIBLE, getGenericPassword, setGenericPassword } from 'react-native-keychain';
import type { Keychain } from './keychain.types';

/** Excludes the entries from backups. On another phone, they could decrypt a copy of the encrypted store. */
const ON_THIS_DEVICE = { accessible: ACCESSIBLE.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

export const keychain: Keychain = {
  read: (options) => getGenericPassword(options),
  write: async (username, password, options) =>
    Boolean(await setGenericPassword(username, password, { ...options, ...ON_THIS_DEVICE })),
};
