import { useEffect, useState } from 'react';
import { useCloseThisScreen } from '@/hooks/navigation/useCloseThisScreen';
import { useSudoContext } from '@/hooks/session/SudoContext';
import { useInstitution } from '@/library';

/**
 * For screens on which accounts are linked, however the member got there: asks who they are where the institution wants
 * it, and leaves the screen when they don't say. True once the screen may show its content.
 */
export function useConfirmedMember(): boolean {
  const close = useCloseThisScreen();
  const { establishSudo } = useSudoContext();
  const mustConfirm = Boolean(useInstitution()?.sudo_mode_required_for_add_external_account);
  const [hasConfirmed, setHasConfirmed] = useState(false);

  useEffect(() => {
    if (!mustConfirm || hasConfirmed) {
      return;
    }
    let isOpen = true;
    const leave = () => {
      if (isOpen) {
        close();
      }
    };
    establishSudo().then(() => setHasConfirmed(true), leave);
    return () => {
      isOpen = false;
    };
  }, [mustConfirm, hasConfirmed, establishSudo, close]);
  return hasConfirmed || !mustConfirm;
}
