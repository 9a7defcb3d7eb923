import { createContext, useContext } from 'react';
import { useIsUnmounted } from '../navigation/useIsUnmounted';

export interface EstablishSudoOptions {
  /** Skips the prompt if the server reports that the last re-authentication is still valid. True if undefined. */
  refreshStatusFirst?: boolean;
  /** Allows biometrics instead of a code. True if undefined. */
  promptWithBiometrics?: boolean;
  /** The text of the phone's biometric prompt. */
  promptMessage?: { face: string; fingerprint: string };
}

/** Re-authentication of the signed-in member, which the bank requires for some write requests. */
interface Sudo {
  /** True while an action waits for the re-authentication. */
  prompting: boolean;
  /**
   * Returns a function that runs the action after a successful re-authentication. If the action doesn't run, no error
   * needs to be shown: the member has cancelled, has already seen the error, or has closed the screen.
   */
  handleCallback<Arguments extends unknown[]>(
    action: (...given: Arguments) => void,
    options?: EstablishSudoOptions,
  ): (...given: Arguments) => void;
  /** Resolves after a successful re-authentication, and rejects if it fails or is cancelled. */
  establishSudo(options?: EstablishSudoOptions): Promise<void>;
}

/** Without a provider, actions run without a re-authentication. The server can still reject their requests. */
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
