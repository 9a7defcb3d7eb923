import { useCallback } from 'react';
import { useStore } from 'react-redux';
import type { RootState } from '@/store/reducers';
import { RNBiometrics } from './RNBiometrics';

/** Gives the function that lets the member sign a text of the bank. It resolves with nothing when they don't. */
export function useBiometricsSignature() {
  const store = useStore<RootState>();
  return useCallback(
    (promptMessage: string, payload: string) => RNBiometrics.generateSignature(store, promptMessage, payload),
    [store],
  );
}
