import { createContext, useContext } from 'react';
import { useIsUnmounted } from '../navigation/useIsUnmounted';

export interface EstablishSudoOptions {
  /** Ask the server first whether the member has confirmed who they are. True when absent. */
  refreshStatusFirst?: boolean;
  /** Whether their face or fingerprint may take the place of a code. True when absent. */
  promptWithBiometrics?: boolean;
  /** What the phone says while it looks for either. */
  promptMessage?: { face: string; fingerprint: string };
}

/** Some writes are only taken from a member who has just confirmed who they are. */
interface Sudo {
  /** An action is waiting for the member, and the control that started it is busy. */
  prompting: boolean;
  /**
   * Makes an action wait until the member has confirmed who they are. Without that it never runs, and nobody needs to be
   * told: the member has just refused, has been told why it failed, or has closed what they started it from.
   */
  handleCallback<Arguments extends unknown[]>(
    action: (...given: Arguments) => void,
    options?: EstablishSudoOptions,
  ): (...given: Arguments) => void;
  /** Resolves once the member has confirmed it, and rejects when they would not. */
  establishSudo(options?: EstablishSudoOptions): Promise<void>;
}

/** Where nobody asks the member, the server alone decides. */
export const SudoContext = createContext<Sudo>({
  prompting: false,
  handleCallback: (action) => action,
  establishSudo: async () => {},
});

export function useSudoContext(): Sudo {
  const sudo = useContext(SudoContext);
  const hasLeft = useIsUnmounted();
  return {
    ...sudo,
    handleCallback: (action, options) => sudo.handleCallback((...given) => hasLeft() || action(...given), options),
  };
}
