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
  /** Message for an unknown outcome. */
  unknown: string;
}

/** True if the bank may have added the recipient despite the error. */
export function mayHaveBeenAdded(error: unknown): boolean {
  return !(error instanceof NotExecutedError) && (getErrorResponse(error)?.status ?? 500) >= 500;
}

/**
 * Returns the callbacks for a request that adds a recipient in a drawer. The drawer closes after a success or an
 * unknown outcome, and stays open for corrections after an error response.
 */
export function useHandleAddedReceiver(
  { emit, close }: Pick<DrawerScreenProps, 'emit' | 'close'>,
  texts: Texts,
  reload: () => void,
) {
  const failure = useErrorToast();
  const chooseAdded = useSelectAddedItem(emit);
  const hasLeft = useIsUnmounted();
  // The drawer stays open if the member has gone back to its list of recipients.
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
      // Removes the error toast of the previous attempt.
      failure.takeBack();
      failure.tell(message);
    },
  };
}
