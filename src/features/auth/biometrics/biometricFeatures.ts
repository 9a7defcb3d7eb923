import { useFeature } from '@/library';

/** Members sign in with the key pair of this device, instead of the token that it has kept. */
export function useHasBioAuthenticationFeature(): boolean {
  return useFeature().isMobileEnabled('mobile_biometrics_authentication');
}

/** The key pair may take the place of a code when members confirm who they are. */
export function useHasBiometricsSudoModeFeature(): boolean {
  return useFeature().isMobileEnabled('mobile_biometrics_sudo_mode');
}

export function useHasEnhancedBiometrics(): boolean {
  const hasBioAuthentication = useHasBioAuthenticationFeature();
  return useHasBiometricsSudoModeFeature() || hasBioAuthentication;
}
