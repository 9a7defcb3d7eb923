import { useEffect, useRef, useState } from 'react';
import { useFocusForA11y } from '@/hooks/focus/useFocusForA11y';
import { useSlowTapGuard } from '@/ui/taps/doubleTap';
import type { DrawerScreenProps } from '../protocol';
import { ConfirmationDrawer } from './ConfirmationDrawer';

export interface SimpleConfirmation {
  description?: string;
  confirmLabel?: string;
  confirmAction(): unknown;
  cancelLabel?: string;
  /** What has to be done before the drawer closes on a no. */
  cancelAction?: () => unknown;
  closeOnConfirm?: boolean;
  closeOnCancel?: boolean;
  /** The action can't be undone, so a slow second tap on the button that opened the drawer must not confirm it. */
  isIrreversible?: boolean;
  /** Whether the request behind the action is on its way. */
  loading?: boolean;
  testID?: string;
}

export const LOADING_EVENT = 'loading';

function useConfirmation({ route, close, on }: DrawerScreenProps<SimpleConfirmation>) {
  const { confirmAction, cancelAction, closeOnConfirm = true, closeOnCancel = true, loading = false } = route.params;
  const [isLoading, setIsLoading] = useState(loading);
  const [isConfirmed, setIsConfirmed] = useState(false);
  // These change at once, so that neither a second tap nor quick news slips through before the next drawing.
  const wasLoading = useRef(loading);
  const isTaken = useRef(false);

  const mark = (isYes: boolean) => {
    isTaken.current = isYes;
    setIsConfirmed(isYes);
  };

  useEffect(() => {
    on(LOADING_EVENT, (isNowLoading: boolean) => {
      const hasEnded = wasLoading.current && !isNowLoading;
      wasLoading.current = isNowLoading;
      setIsLoading(isNowLoading);
      if (hasEnded && closeOnConfirm) {
        close();
      } else if (hasEnded) {
        mark(false);
      }
    });
  });

  const confirm = async () => {
    if (isTaken.current) {
      return;
    }
    mark(true);
    try {
      await confirmAction();
    } catch {
      // The request itself has told the member, who may try again.
      mark(false);
      return;
    }
    if (closeOnConfirm) {
      close();
    }
  };
  const cancel = async () => {
    await cancelAction?.();
    if (closeOnCancel) {
      close();
    }
  };
  const guardedConfirm = useSlowTapGuard(confirm);
  return {
    isBusy: isLoading || isConfirmed,
    confirm: route.params.isIrreversible ? guardedConfirm : confirm,
    cancel,
  };
}

/** The page of a drawer that asks one question. After a yes it takes no second, unless the first failed. */
export function SimpleConfirmationDrawer(props: DrawerScreenProps<SimpleConfirmation>) {
  const { description, confirmLabel, cancelLabel, testID, config } = props.route.params;
  const { isBusy, confirm, cancel } = useConfirmation(props);
  const question = useFocusForA11y();
  return (
    <ConfirmationDrawer
      testID={testID}
      description={description}
      // A screen reader begins with the title, where there is one.
      descriptionRef={config.title.trim() ? undefined : question}
      confirmLabel={confirmLabel}
      cancelLabel={cancelLabel}
      loading={isBusy}
      confirmAction={confirm}
      cancelAction={cancel}
    />
  );
}
