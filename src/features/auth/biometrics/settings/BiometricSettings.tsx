/*
 * Chooses which row represents the biometric setting, or renders nothing. Every input comes from
 * useBiometrics, except the feature flag, which decides between the bank-verified row and the
 * device-only one. The chosen row receives the same three props in each case, so the rows are
 * interchangeable here.
 */
import { useHasBioAuthenticationFeature } from '../biometricFeatures';
import { useBiometrics } from '../useBiometrics';
import type { BiometricRowProps } from './biometricRow';
import { EnrollInBiometrics } from './EnrollInBiometrics';
import { EnrollInEnhancedBiometrics } from './EnrollInEnhancedBiometrics';
import { NeedsNativeEnrollment } from './NeedsNativeEnrollment';
import { NoBiometricsSensorAvailable } from './NoBiometricsSensorAvailable';

/** Setting for biometric sign-in, or the reason why it is unavailable. */
export function BiometricSettings({
  standalone = false,
  callback = () => {},
}: Partial<Omit<BiometricRowProps, 'biometrics'>>) {
  const biometrics = useBiometrics();
  const isVerifiedByBank = useHasBioAuthenticationFeature();
  const row = { biometrics, standalone, callback };
  // Checked before the type, so that the row about enrolling also appears while
  // displayBiometryType is empty.
  if (biometrics.needsEnrollment) {
    return <NeedsNativeEnrollment {...row} />;
  }
  // The sensor hasn't been checked yet, or the device has none.
  if (!biometrics.displayBiometryType) {
    return null;
  }
  if (!biometrics.sensor.available) {
    return <NoBiometricsSensorAvailable {...row} />;
  }
  return isVerifiedByBank ? <EnrollInEnhancedBiometrics {...row} /> : <EnrollInBiometrics {...row} />;
}
