import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { useReferenceTo } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectSessionId } from '@/store/slices/session';
import { RNBiometrics } from './RNBiometrics';

interface BiometricsPromptProps {
  /** What the system says while it looks for a face or a finger. */
  description: string;
  onBiometricsEnabled(): void;
  onBiometricsCancelled?(error?: string): void;
}

/** Asks once, as it appears, for a face or a finger. It draws nothing itself. */
export function BiometricsPrompt(props: BiometricsPromptProps) {
  const store = useStore<RootState>();
  const latest = useReferenceTo(props);
  useEffect(() => {
    const session = selectSessionId(store.getState());
    RNBiometrics.promptBioScan(latest.current.description).then(({ success, error }) => {
      if (selectSessionId(store.getState()) !== session) {
        // The face or finger of one member must not open the accounts of the next.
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
