import { useEffect, useState } from 'react';
import { useCloseThisScreen } from '@/hooks/navigation/useCloseThisScreen';
import { useSudoContext } from '@/hooks/session/SudoContext';
import type { Outcome } from '@/hooks/useLastOutcome';
import { isReauthenticationCancelled, useInstitution } from '@/library';

/**
 * Starts re-authentication on a screen that links accounts, if the institution requires it, and closes the screen if
 * the member cancels. The screen may show its content once `outcome` is 'answered'.
 */
export function useRequireReauthentication() {
  const close = useCloseThisScreen();
  const { establishSudo } = useSudoContext();
  const mustConfirm = Boolean(useInstitution()?.sudo_mode_required_for_add_external_account);
  const [outcome, setOutcome] = useState<Outcome>('awaited');

  useEffect(() => {
    if (!mustConfirm || outcome !== 'awaited') {
      return;
    }
    let isOpen = true;
    const fail = (error: unknown) => {
      if (isOpen) {
        isReauthenticationCancelled(error) ? close() : setOutcome('failed');
      }
    };
    establishSudo().then(() => setOutcome('answered'), fail);
    return () => {
      isOpen = false;
    };
  }, [mustConfirm, outcome, establishSudo, close]);
  return { outcome: mustConfirm ? outcome : 'answered', reload: () => setOutcome('awaited') } as const;
}
