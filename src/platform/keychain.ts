import { ACCESSIBLE, getGenericPassword, setGenericPassword } from 'react-native-keychain';
import type { Keychain } from './keychain.types';

/** Otherwise a backup would carry the entries to another phone, where they open a copy of the store. */
const ON_THIS_DEVICE = { accessible: ACCESSIBLE.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

export const keychain: Keychain = {
  read: (options) => getGenericPassword(options),
  write: async (username, password, options) =>
    Boolean(await setGenericPassword(username, password, { ...options, ...ON_THIS_DEVICE })),
};
