import { Linking, Platform } from 'react-native';
import ReactNativeBiometrics from 'react-native-biometrics';
import type { BiometricSensor } from './biometricSensor.types';

const sensor = new ReactNativeBiometrics({ allowDeviceCredentials: false });

/** Android's words for a pair that a new face or finger has made worthless, and those of iOS for one that is gone. */
const INVALIDATED = /permanently invalidated|item not found/i;

const SECURITY_SETTINGS = 'android.settings.SECURITY_SETTINGS';

export const biometricSensor: BiometricSensor = {
  notEnrolledErrors: Platform.OS === 'ios' ? ['-7'] : ['BIOMETRIC_ERROR_NONE_ENROLLED'],
  readState: async () => {
    try {
      return await sensor.isSensorAvailable();
    } catch (error) {
      return { available: false, error: String(error) };
    }
  },
  prompt: (promptMessage) => sensor.simplePrompt({ promptMessage }),
  hasKeys: async () => {
    try {
      return (await sensor.biometricKeysExist()).keysExist;
    } catch {
      return false;
    }
  },
  createKeys: async () => (await sensor.createKeys()).publicKey,
  sign: async (promptMessage, payload) => {
    try {
      const { success, signature } = await sensor.createSignature({ promptMessage, payload });
      return success ? { signature } : {};
    } catch (error) {
      if (INVALIDATED.test(String(error))) {
        return { isKeyInvalidated: true };
      }
      throw error;
    }
  },
  openSettings: async () => {
    // An iPhone lets nobody open the page for faces and fingers, only the one of this application.
    const opening = Platform.OS === 'android' ? Linking.sendIntent(SECURITY_SETTINGS) : Linking.openSettings();
    await opening.catch(() => Linking.openSettings());
  },
};
