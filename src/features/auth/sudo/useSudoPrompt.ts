import { useEffect, useRef } from 'react';
import { useCloseThisScreen } from '@/hooks/navigation/useCloseThisScreen';
import type { TwoFactorDevice } from '../twoFactor/challenge';
import { SudoEventEmitter, SudoEvents } from './SudoEvents';

/** Time until the prompt has closed, so that the pending action can open another screen. */
const CLOSING_MS = 400;

export interface SudoPrompt {
  /** Closes the prompt after an accepted code, unless the member has already left it. */
  accept(): Promise<void>;
  close(): void;
}

export interface SudoPromptProps {
  devices: readonly TwoFactorDevice[];
  prompt: SudoPrompt;
}

/**
 * Returns functions that close the re-authentication prompt. Each prompt emits exactly one event, even if the session
 * ends.
 */
export function useSudoPrompt(): SudoPrompt {
  const close = useCloseThisScreen();
  const hasEnded = useRef(false);

  useEffect(
    () => () => {
      if (!hasEnded.current) {
        hasEnded.current = true;
        SudoEventEmitter.emit(SudoEvents.CANCELLED);
      }
    },
    [],
  );

  return {
    close,
    async accept() {
      if (!hasEnded.current) {
        hasEnded.current = true;
        close();
        // This component unmounts during the delay, but the listener of the event doesn't.
        await new Promise((resolve) => setTimeout(resolve, CLOSING_MS));
        SudoEventEmitter.emit(SudoEvents.ESTABLISHED);
      }
    },
  };
}
