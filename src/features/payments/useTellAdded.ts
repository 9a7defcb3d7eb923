import { useHasLeft } from '@/hooks/navigation/useHasLeft';
import { useToasts } from '@/hooks/useToasts';
import { findFailedReply, hasLeftConfirmation, NotDoneError, parseFormErrorResponse } from '@/library';
import { type DrawerScreenProps, useChooseAdded } from '@/ui/drawers';

interface Texts {
  error: string;
  /** Without an answer. */
  unknown: string;
}

/** Whether the bank may have added them all the same. */
export function mayBeAdded(error: unknown): boolean {
  return !(error instanceof NotDoneError) && (findFailedReply(error)?.status ?? 500) >= 500;
}

/**
 * What follows when a page of a drawer has added somebody to pay: they are chosen at once, and the drawer closes. `reload`
 * asks whom the bank knows when nobody can say whether it has added them.
 */
export function useTellAdded(
  { emit, close }: Pick<DrawerScreenProps, 'emit' | 'close'>,
  texts: Texts,
  reload: () => void,
) {
  const { throwToast } = useToasts();
  const chooseAdded = useChooseAdded(emit);
  const hasLeft = useHasLeft();
  // Whoever went back to the list meanwhile is choosing there.
  const leave = () => hasLeft() || close();
  return {
    choose(id: string | undefined) {
      chooseAdded(id);
      leave();
    },
    onError: async (error: unknown) => {
      // Whoever wouldn't say who they are finds what they have typed.
      if (hasLeftConfirmation(error)) {
        return;
      }
      leave();
      const isUnknown = mayBeAdded(error);
      if (isUnknown) {
        reload();
      }
      const [message = isUnknown ? texts.unknown : texts.error] = await parseFormErrorResponse(error);
      throwToast({ kind: message === texts.unknown ? 'info' : 'error', message });
    },
  };
}
