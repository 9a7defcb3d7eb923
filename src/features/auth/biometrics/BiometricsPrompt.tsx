import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { useReferenceTo } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectSessionId } from '@/store/slices/session';
import { RNBiometrics } from './RNBiometrics';

interface BiometricsPromptProps {
  /** Text in the system's biometric prompt. */
  description: string;
  onBiometricsEnabled(): void;
  onBiometricsCancelled?(error?: string): void;
}

/** Opens the system's biometric prompt on mount, and renders nothing itself. */
export function BiometricsPrompt(props: BiometricsPromptProps) {
  const store = useStore<RootState>();
  const latest = useReferenceTo(props);
  useEffect(() => {
    const session = selectSessionId(store.getState());
    RNBiometrics.promptBioScan(latest.current.description).then(({ success, error }) => {
      if (selectSessionId(store.getState()) !== session) {
        // The session changed during the scan, so the result is for a previous member.
        return;
      }
      if (success) {
        latest.current.onBiometricsEnabled();
      } else {
        latest.current.onBiometricsCancelled?.(error);
      }
    });
  }, [store, latest]);
  return null;
}
