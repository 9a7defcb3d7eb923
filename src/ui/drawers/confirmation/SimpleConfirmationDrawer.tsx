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
  /** Called by the cancel button, and awaited before the drawer closes. */
  cancelAction?: () => unknown;
  closeOnConfirm?: boolean;
  closeOnCancel?: boolean;
  /** True if the action can't be undone. The confirm button then ignores the second tap of a slow double tap. */
  isIrreversible?: boolean;
  /** True while the request that `confirmAction` has sent is in flight. */
  loading?: boolean;
  testID?: string;
}

export const LOADING_EVENT = 'loading';

function useConfirmation({ route, close, on }: DrawerScreenProps<SimpleConfirmation>) {
  const { confirmAction, cancelAction, closeOnConfirm = true, closeOnCancel = true, loading = false } = route.params;
  const [isLoading, setIsLoading] = useState(loading);
  const [isConfirmed, setIsConfirmed] = useState(false);
  // Refs, because state changes too late for a double tap or a fast response.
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
      // The request has already shown an error message. The member can confirm again.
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

/** Runs `confirmAction` only once, unless the action fails. */
export function SimpleConfirmationDrawer(props: DrawerScreenProps<SimpleConfirmation>) {
  const { description, confirmLabel, cancelLabel, testID, config } = props.route.params;
  const { isBusy, confirm, cancel } = useConfirmation(props);
  const question = useFocusForA11y();
  return (
    <ConfirmationDrawer
      testID={testID}
      description={description}
      // Screen readers focus the description only if the drawer has no title.
      descriptionRef={config.title.trim() ? undefined : question}
      confirmLabel={confirmLabel}
      cancelLabel={cancelLabel}
      loading={isBusy}
      confirmAction={confirm}
      cancelAction={cancel}
    />
  );
}
