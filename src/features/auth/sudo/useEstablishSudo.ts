import { useMemo } from 'react';
import type { EstablishSudoOptions } from '@/hooks/session/SudoContext';
import { useBiometricSudoMode } from '../biometrics/useBiometricSudoMode';
import { SudoStatus, useGetSudoStatusRequest, useRequestOTPDevices } from './sudoRequests';
import { useLaunchSudoPrompt } from './useLaunchSudoPrompt';

/** Runs one at a time. Whoever asks meanwhile joins the run and gets its outcome. */
function shareRuns<Arguments extends unknown[], Result>(run: (...given: Arguments) => Promise<Result>) {
  let running: Promise<Result> | undefined;
  return {
    isRunning: () => running !== undefined,
    run(...given: Arguments): Promise<Result> {
      running ??= run(...given).finally(() => {
        running = undefined;
      });
      return running;
    },
  };
}

/**
 * Gives the function that lets the member confirm who they are. Several writes may be refused at the same moment: they
 * all wait for one prompt. It keeps its identity, by which the library tells error handlers apart.
 */
export function useEstablishSudo() {
  const { send: getStatus } = useGetSudoStatusRequest();
  const { send: getDevices } = useRequestOTPDevices();
  const launchPrompt = useLaunchSudoPrompt();
  const confirmWithBiometrics = useBiometricSudoMode();

  return useMemo(() => {
    const status = shareRuns(getStatus);
    const confirmWithCode = async () => launchPrompt({ devices: await getDevices() });
    const confirmation = shareRuns(async (options: EstablishSudoOptions) => {
      const { promptWithBiometrics = true } = options;
      if (!promptWithBiometrics || !(await confirmWithBiometrics(options))) {
        await confirmWithCode();
      }
    });
    return async (options: EstablishSudoOptions = {}): Promise<void> => {
      const { refreshStatusFirst = true } = options;
      const isAsked = refreshStatusFirst && !confirmation.isRunning();
      if (isAsked && (await status.run()) === SudoStatus.ACTIVE) {
        return;
      }
      await confirmation.run(options);
    };
  }, [getStatus, getDevices, launchPrompt, confirmWithBiometrics]);
}
