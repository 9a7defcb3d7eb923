/*
 * Lets components wrap an action so that it runs after the member has re-authenticated. The
 * wrapper waits for `establishSudo`, then calls the action with the arguments it was given. While
 * a wrapper waits, `prompting` is true for all readers of the context.
 */
import { type PropsWithChildren, useCallback, useMemo, useState } from 'react';
import { type EstablishSudoOptions, SudoContext } from '@/hooks/session/SudoContext';
import { useL10n } from '@/l10n';
import { findResponseError, useErrorToast, useReferenceTo } from '@/library';
import { captureException } from '@/platform/captureException';
import { useEstablishSudo } from './useEstablishSudo';

/** Provides re-authentication ("sudo") to the whole application. */
export function SudoProvider({ children }: PropsWithChildren) {
  const establishSudo = useEstablishSudo();
  // A count and not a boolean, because several wrapped actions can wait at once. If two wait and
  // one ends, the count goes from 2 to 1 and `prompting` stays true.
  const [waitingCount, setWaitingCount] = useState(0);
  const { t } = useL10n();
  const failure = useErrorToast();
  const tellFailure = useReferenceTo(() =>
    failure.tell(t('toast-sudo-error-connection-error', 'A connection error has occurred. Please try again later.')),
  );

  const handleCallback = useCallback(
    <Arguments extends unknown[]>(action: (...given: Arguments) => void, options?: EstablishSudoOptions) =>
      async (...given: Arguments) => {
        setWaitingCount((count) => count + 1);
        try {
          await establishSudo(options);
          failure.takeBack();
          try {
            action(...given);
          } catch (fault) {
            // Caught here so that an error thrown by the action does not reach the outer catch,
            // which could take it for a failed re-authentication and show the connection toast.
            captureException(fault);
          }
        } catch (error) {
          // Without a failed request, no toast is needed: the member cancelled the prompt, or has seen the reason.
          if (findResponseError(error)) {
            tellFailure.current();
          }
        } finally {
          setWaitingCount((count) => count - 1);
        }
      },
    [establishSudo, failure, tellFailure],
  );

  const sudo = useMemo(
    () => ({ prompting: waitingCount > 0, handleCallback, establishSudo }),
    [waitingCount, handleCallback, establishSudo],
  );
  return <SudoContext value={sudo}>{children}</SudoContext>;
}
