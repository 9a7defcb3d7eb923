import { useHasLeft } from '@/hooks/navigation/useHasLeft';
import { describeRefusal, findFailedReply, hasLeftConfirmation, NotDoneError, useFailureNotice } from '@/library';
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
 * What follows when a page of a drawer has added somebody to pay: they are chosen at once, and the drawer closes. Whom the
 * bank refuses can be corrected. When nobody can say whether it has added them, `reload` asks whom it knows, and the drawer
 * closes too.
 */
export function useTellAdded(
  { emit, close }: Pick<DrawerScreenProps, 'emit' | 'close'>,
  texts: Texts,
  reload: () => void,
) {
  const failure = useFailureNotice();
  const chooseAdded = useChooseAdded(emit);
  const hasLeft = useHasLeft();
  // Whoever went back to the list meanwhile is choosing there.
  const leave = () => hasLeft() || close();
  return {
    choose(id: string | undefined) {
      failure.takeBack();
      chooseAdded(id);
      leave();
    },
    onError: async (error: unknown) => {
      if (hasLeftConfirmation(error)) {
        return;
      }
      if (mayBeAdded(error)) {
        leave();
        reload();
        failure.tell(texts.unknown, 'info');
        return;
      }
      const message = await describeRefusal(error, texts.error);
      // What was wrong before has been corrected by now.
      failure.takeBack();
      failure.tell(message);
    },
  };
}
