import { useFeature } from '@/library';

/** True if biometric sign-in uses the device's key pair, instead of a stored refresh token. */
export function useHasBioAuthenticationFeature(): boolean {
  return useFeature().isMobileEnabled('mobile_biometrics_authentication');
}

/** True if a biometric signature can replace the one-time code for re-authentication. */
export function useHasBiometricsSudoModeFeature(): boolean {
  return useFeature().isMobileEnabled('mobile_biometrics_sudo_mode');
}

export function useHasEnhancedBiometrics(): boolean {
  const hasBioAuthentication = useHasBioAuthenticationFeature();
  return useHasBiometricsSudoModeFeature() || hasBioAuthentication;
}
