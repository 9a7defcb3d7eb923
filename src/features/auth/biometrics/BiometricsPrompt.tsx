import { useEffect } from 'react';
import { useReferenceTo } from '@/library';
import { RNBiometrics } from './RNBiometrics';

interface BiometricsPromptProps {
  /** What the system says while it looks for a face or a finger. */
  description: string;
  onBiometricsEnabled(): void;
  onBiometricsCancelled?(error?: string): void;
}

/** Asks once, as it appears, for a face or a finger. It draws nothing itself. */
export function BiometricsPrompt(props: BiometricsPromptProps) {
  const latest = useReferenceTo(props);
  useEffect(() => {
    RNBiometrics.promptBioScan(latest.current.description).then(({ success, error }) => {
      if (success) {
        latest.current.onBiometricsEnabled();
      } else {
        latest.current.onBiometricsCancelled?.(error);
      }
    });
  }, [latest]);
  return null;
}
