import { useIsUnmounted } from '@/hooks/navigation/useIsUnmounted';
import {
  getErrorResponse,
  getServerErrorText,
  isReauthenticationCancelled,
  NotExecutedError,
  useErrorToast,
} from '@/library';
import { type DrawerScreenProps, useSelectAddedItem } from '@/ui/drawers';

interface Texts {
  error: string;
  /** Without an answer. */
  unknown: string;
}

/** Whether the bank may have added them all the same. */
export function mayHaveBeenAdded(error: unknown): boolean {
  return !(error instanceof NotExecutedError) && (getErrorResponse(error)?.status ?? 500) >= 500;
}

/**
 * What follows when a page of a drawer has added somebody to pay: they are chosen at once, and the drawer closes. Whom the
 * bank refuses can be corrected. When nobody can say whether it has added them, `reload` asks whom it knows, and the drawer
 * closes too.
 */
export function useHandleAddedReceiver(
  { emit, close }: Pick<DrawerScreenProps, 'emit' | 'close'>,
  texts: Texts,
  reload: () => void,
) {
  const failure = useErrorToast();
  const chooseAdded = useSelectAddedItem(emit);
  const hasLeft = useIsUnmounted();
  // Whoever went back to the list meanwhile is choosing there.
  const leave = () => hasLeft() || close();
  return {
    choose(id: string | undefined) {
      failure.takeBack();
      chooseAdded(id);
      leave();
    },
    onError: async (error: unknown) => {
      if (isReauthenticationCancelled(error)) {
        return;
      }
      if (mayHaveBeenAdded(error)) {
        leave();
        reload();
        failure.tell(texts.unknown, 'info');
        return;
      }
      const message = await getServerErrorText(error, texts.error);
      // What was wrong before has been corrected by now.
      failure.takeBack();
      failure.tell(message);
    },
  };
}
