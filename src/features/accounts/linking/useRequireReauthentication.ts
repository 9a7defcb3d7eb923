import { useEffect, useState } from 'react';
import { useCloseThisScreen } from '@/hooks/navigation/useCloseThisScreen';
import { useSudoContext } from '@/hooks/session/SudoContext';
import type { Outcome } from '@/hooks/useLastOutcome';
import { isReauthenticationCancelled, useInstitution } from '@/library';

/**
 * For screens on which accounts are linked, however the member got there: asks who they are where the institution wants
 * it, and leaves the screen when they don't say. Once that is answered, the screen may show its content.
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
