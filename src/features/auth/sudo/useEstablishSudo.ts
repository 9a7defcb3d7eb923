/*
 * Re-authenticates the member in up to three steps: the server's status, then biometrics, then a
 * code from the prompt. The first step that succeeds ends the process. The status check and the
 * confirmation are each shared, so simultaneous callers wait for the same promise, and a change of
 * session rejects it. `useMemo` keeps this shared state between renders.
 */
import type { Store } from '@reduxjs/toolkit';
import { useMemo } from 'react';
import { useStore } from 'react-redux';
import type { EstablishSudoOptions } from '@/hooks/session/SudoContext';
import type { RootState } from '@/store/reducers';
import { selectSessionId } from '@/store/slices/session';
import { useBiometricSudoMode } from '../biometrics/useBiometricSudoMode';
import { SudoStatus, useGetSudoStatusRequest, useRequestOTPDevices } from './sudoRequests';
import { useLaunchSudoPrompt } from './useLaunchSudoPrompt';

/** Rejects when the session ends, so that the next member doesn't wait for the previous member's prompt. */
function rejectOnSignOut<Result>(store: Store<RootState>, run: Promise<Result>): Promise<Result> {
  const session = selectSessionId(store.getState());
  return new Promise((resolve, reject) => {
    const unsubscribe = store.subscribe(() => {
      if (selectSessionId(store.getState()) !== session) {
        reject(new Error('The session has ended.'));
      }
    });
    run.then(resolve, reject).finally(unsubscribe);
  });
}

/** Allows one call at a time. Further calls return the promise of the running call. */
function shareRunningCall<Arguments extends unknown[], Result>(
  store: Store<RootState>,
  run: (...given: Arguments) => Promise<Result>,
) {
  let running: Promise<Result> | undefined;
  return {
    isRunning: () => running !== undefined,
    run(...given: Arguments): Promise<Result> {
      // The right side is evaluated only if nothing is running, so the options of a call that
      // joins are ignored. The reset follows a failure too, which lets the next call start anew.
      running ??= rejectOnSignOut(store, run(...given)).finally(() => {
        running = undefined;
      });
      return running;
    },
  };
}

/** Returns a function that re-authenticates the member. Simultaneous calls share one prompt. */
export function useEstablishSudo() {
  const store = useStore<RootState>();
  const { send: getStatus } = useGetSudoStatusRequest();
  const { send: getDevices } = useRequestOTPDevices();
  const launchPrompt = useLaunchSudoPrompt();
  const confirmWithBiometrics = useBiometricSudoMode();

  return useMemo(() => {
    const status = shareRunningCall(store, getStatus);
    const confirmWithCode = async () => launchPrompt({ devices: await getDevices() });
    const confirmation = shareRunningCall(store, async (options: EstablishSudoOptions) => {
      const { promptWithBiometrics = true } = options;
      // A falsy result of the biometric confirmation leads to the code. An exception doesn't: it
      // rejects the whole confirmation.
      if (!promptWithBiometrics || !(await confirmWithBiometrics(options))) {
        await confirmWithCode();
      }
    });
    return async (options: EstablishSudoOptions = {}): Promise<void> => {
      const { refreshStatusFirst = true } = options;
      // While a confirmation is running, a new caller joins it without asking for the status.
      const isAsked = refreshStatusFirst && !confirmation.isRunning();
      if (isAsked && (await status.run()) === SudoStatus.ACTIVE) {
        return;
      }
      await confirmation.run(options);
    };
  }, [store, getStatus, getDevices, launchPrompt, confirmWithBiometrics]);
}
