import { useMemo } from 'react';
import type { EstablishSudoOptions } from '@/hooks/session/SudoContext';
import { SudoStatus, useGetSudoStatusRequest, useRequestOTPDevices } from './sudoRequests';
import { useLaunchSudoPrompt } from './useLaunchSudoPrompt';

/** Runs one at a time. Whoever asks meanwhile joins the run and gets its outcome. */
function shareRuns<Result>(run: () => Promise<Result>) {
  let running: Promise<Result> | undefined;
  return {
    isRunning: () => running !== undefined,
    run(): Promise<Result> {
      running ??= run().finally(() => {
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

  return useMemo(() => {
    const status = shareRuns(getStatus);
    const confirmation = shareRuns(async () => launchPrompt({ devices: await getDevices() }));
    return async ({ refreshStatusFirst = true }: EstablishSudoOptions = {}): Promise<void> => {
      const isAsked = refreshStatusFirst && !confirmation.isRunning();
      if (isAsked && (await status.run()) === SudoStatus.ACTIVE) {
        return;
      }
      await confirmation.run();
    };
  }, [getStatus, getDevices, launchPrompt]);
}
