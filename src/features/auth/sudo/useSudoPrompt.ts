import { useEffect, useRef } from 'react';
import { useCloseThisScreen } from '@/hooks/navigation/useCloseThisScreen';
import type { TwoFactorDevice } from '../twoFactor/challenge';
import { SudoEventEmitter, SudoEvents } from './SudoEvents';

/** By then the prompt has left, and what was waiting can open or close a screen of its own. */
const CLOSING_MS = 400;

export interface SudoPrompt {
  /** Ends the prompt with an accepted code, unless the member has left it meanwhile. */
  accept(): Promise<void>;
  close(): void;
}

/** What either form of the prompt is given. */
export interface SudoPromptProps {
  devices: readonly TwoFactorDevice[];
  prompt: SudoPrompt;
}

/** Ends the prompt with exactly one event, also when the system closes it or the sign-in ends. */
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
        // The prompt is gone after this. Whoever waits for its end is not.
        await new Promise((resolve) => setTimeout(resolve, CLOSING_MS));
        SudoEventEmitter.emit(SudoEvents.ESTABLISHED);
      }
    },
  };
}
