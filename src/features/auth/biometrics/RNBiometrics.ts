import type { Store } from '@reduxjs/toolkit';
import { biometricSensor } from '@/platform/biometricSensor';
import type { PromptResult, SensorState } from '@/platform/biometricSensor.types';
import { captureException } from '@/platform/captureException';
import type { RootState } from '@/store/reducers';
import { actions, selectDevicePublicKey } from '@/store/slices/biometrics';

/** Names of the biometric sensors, as shown to members. */
export const BIOMETRY_DISPLAY_TYPE = {
  FaceID: 'Face ID',
  TouchID: 'Touch ID',
  Biometrics: 'biometrics',
  none: '',
} as const;

export type BiometryDisplayType = (typeof BIOMETRY_DISPLAY_TYPE)[keyof typeof BIOMETRY_DISPLAY_TYPE];

export function getDisplayType({ biometryType }: SensorState): BiometryDisplayType {
  return BIOMETRY_DISPLAY_TYPE[biometryType ?? 'none'];
}

/** True if the device has a biometric sensor, but no face or fingerprint is enrolled. */
export function isNotEnrolled({ error = '' }: SensorState): boolean {
  return biometricSensor.notEnrolledErrors.some((code) => error.includes(code));
}

async function createKeyPair(store: Store<RootState>): Promise<string> {
  const publicKey = await biometricSensor.createKeys();
  store.dispatch(actions.enrollDevicePublicKey({ publicKey }));
  return publicKey;
}

/** Access to the biometric sensor, and to the key pair that all members of this device share. */
export const RNBiometrics = {
  /** True if a feature flag enables signatures with the key pair. Otherwise nothing is signed. */
  hasV2BiometricsEnabled: false,
  PEM_PREFIX: '-----BEGIN PUBLIC KEY-----\n',
  PEM_SUFFIX: '\n-----END PUBLIC KEY-----',

  elevateUserForEnhancedBiometrics(): void {
    RNBiometrics.hasV2BiometricsEnabled = true;
  },

  checkForSensor: (): Promise<SensorState> => biometricSensor.readState(),

  needsEnrollment: async (): Promise<boolean> => isNotEnrolled(await biometricSensor.readState()),

  async promptBioScan(promptMessage: string): Promise<PromptResult> {
    try {
      return await biometricSensor.prompt(promptMessage);
    } catch {
      return { success: false };
    }
  },

  async checkKeysForUser(isEnrolled = false): Promise<boolean> {
    return (await biometricSensor.hasKeys()) && isEnrolled && RNBiometrics.hasV2BiometricsEnabled;
  },

  pemifyPk: (publicKey: string): string => RNBiometrics.PEM_PREFIX + publicKey + RNBiometrics.PEM_SUFFIX,

  /**
   * Signs `payload` after a biometric prompt. Resolves to null if the member cancels or the key pair is invalidated.
   */
  async generateSignature(store: Store<RootState>, promptMessage: string, payload: string): Promise<string | null> {
    try {
      if (!RNBiometrics.hasV2BiometricsEnabled || (await RNBiometrics.needsEnrollment())) {
        return null;
      }
      const { signature, isKeyInvalidated } = await biometricSensor.sign(promptMessage, payload);
      if (isKeyInvalidated) {
        store.dispatch(actions.forgetDevicePublicKey());
      }
      return signature ?? null;
    } catch (fault) {
      captureException(fault);
      return null;
    }
  },

  /**
   * Resolves to the public key in PEM format, after a biometric prompt. Creates a new key pair if there is none or it
   * was invalidated. Resolves to null if the member cancels.
   */
  async getPublicKey(store: Store<RootState>, promptMessage: string): Promise<string | null> {
    if (!RNBiometrics.hasV2BiometricsEnabled || (await RNBiometrics.needsEnrollment())) {
      return null;
    }
    const sign = (publicKey: string) => RNBiometrics.generateSignature(store, promptMessage, publicKey);
    const known = (await biometricSensor.hasKeys()) && selectDevicePublicKey(store.getState());
    let publicKey = known || (await createKeyPair(store));
    let signature = await sign(publicKey);
    if (!signature && !selectDevicePublicKey(store.getState())) {
      publicKey = await createKeyPair(store);
      signature = await sign(publicKey);
    }
    return signature && RNBiometrics.pemifyPk(publicKey);
  },
};
