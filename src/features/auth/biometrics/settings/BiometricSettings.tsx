import { useHasBioAuthenticationFeature } from '../biometricFeatures';
import { useBiometrics } from '../useBiometrics';
import type { BiometricRowProps } from './biometricRow';
import { EnrollInBiometrics } from './EnrollInBiometrics';
import { EnrollInEnhancedBiometrics } from './EnrollInEnhancedBiometrics';
import { NeedsNativeEnrollment } from './NeedsNativeEnrollment';
import { NoBiometricsSensorAvailable } from './NoBiometricsSensorAvailable';

/** Where a member switches the sign-in by face or finger on and off, or learns why they can't. */
export function BiometricSettings({
  standalone = false,
  callback = () => {},
}: Partial<Omit<BiometricRowProps, 'biometrics'>>) {
  const biometrics = useBiometrics();
  const isVerifiedByBank = useHasBioAuthenticationFeature();
  const row = { biometrics, standalone, callback };
  if (biometrics.needsEnrollment) {
    return <NeedsNativeEnrollment {...row} />;
  }
  // Nothing is known yet, or the phone tells of no sensor.
  if (!biometrics.displayBiometryType) {
    return null;
  }
  if (!biometrics.sensor.available) {
    return <NoBiometricsSensorAvailable {...row} />;
  }
  return isVerifiedByBank ? <EnrollInEnhancedBiometrics {...row} /> : <EnrollInBiometrics {...row} />;
}
