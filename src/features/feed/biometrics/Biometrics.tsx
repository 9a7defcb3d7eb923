import {
  BiometricsCard,
  useBiometricsContainer,
  useEnhancedBiometricsContainer,
  useHasBioAuthenticationFeature,
} from '@/features/auth';

type CardData = ReturnType<typeof useBiometricsContainer>;

/** The card that offers biometric sign-in, verified by the bank or, in the older version, by the device. */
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
