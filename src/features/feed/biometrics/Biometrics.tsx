import {
  BiometricsCard,
  useBiometricsContainer,
  useEnhancedBiometricsContainer,
  useHasBioAuthenticationFeature,
} from '@/features/auth';

type CardData = ReturnType<typeof useBiometricsContainer>;

/** Invites a member who still types their password. What counts as "still" depends on who checks a face or a finger. */
export function Biometrics() {
  return useHasBioAuthenticationFeature() ? <EnhancedBiometrics /> : <LegacyBiometrics />;
}

function EnhancedBiometrics() {
  return <BiometricsPromptCard {...useEnhancedBiometricsContainer()} />;
}

function LegacyBiometrics() {
  return <BiometricsPromptCard {...useBiometricsContainer()} />;
}

function BiometricsPromptCard({ drawer, dismissPrompt, ...card }: CardData) {
  return <BiometricsCard {...card} onPress={drawer.open} onDismiss={dismissPrompt} />;
}
