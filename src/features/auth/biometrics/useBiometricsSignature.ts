import { useCallback } from 'react';
import { useStore } from 'react-redux';
import type { RootState } from '@/store/reducers';
import { RNBiometrics } from './RNBiometrics';

/** Returns a function that signs `payload` after a biometric prompt, or resolves to null if the member cancels. */
export function useBiometricsSignature() {
  const store = useStore<RootState>();
  return useCallback(
    (promptMessage: string, payload: string) => RNBiometrics.generateSignature(store, promptMessage, payload),
    [store],
  );
}
