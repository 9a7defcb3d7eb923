import { usePreventRemove } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { logFirebaseEvent } from '@/analytics';
import { APP_REVIEW_DRAWER_DELAY } from '@/constants';
import { useAppRating } from '@/features/start';
import { useRefreshAfterTransfer } from '@/features/transfers';
import { useCloseThisScreen } from '@/hooks/navigation/useCloseThisScreen';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import type { useErrorTracker } from '@/hooks/useErrorTracker';
import type { FilledDeposit, Warning } from '../depositForm';
import { useMakeDeposit } from './useMakeDeposit';

export interface RDCReceiptParams {
  form: FilledDeposit;
  // Callbacks into the deposit form, which stays mounted below the receipt.
  resetForm(): void;
  keepAccount(): void;
  /** `count` is the number of failed attempts before this one. */
  errorTracker: ReturnType<typeof useErrorTracker>;
  handleWarnings(warnings: readonly Warning[]): void;
}

/** Sends the deposit on mount. The outcome is shown after the loading animation. */
export function useReceiptContainer({ form, errorTracker, ...formBelow }: RDCReceiptParams) {
  const close = useCloseThisScreen();
  const { openTab } = useNavigate();
  const { refresh } = useRefreshAfterTransfer();
  const promptRating = useAppRating();
  const { send, status } = useMakeDeposit();
  const [view, setView] = useState<'loader' | 'receipt' | 'closing'>('loader');

  const sent = useRef<ReturnType<typeof send>>(undefined);
  useEffect(() => {
    sent.current ??= send(form);
  }, [send, form]);

  // Going back is blocked while the deposit is sent, because the member would miss its outcome.
  usePreventRemove(view === 'loader', () => {});
  useEffect(() => {
    if (view === 'closing') {
      close();
    }
  }, [view, close]);

  const finish = async () => {
    const ending = await sent.current;
    if (ending?.outcome === 'done') {
      errorTracker.reset();
      formBelow.resetForm();
      refresh();
      logFirebaseEvent('success_rdc_submit');
      ending.tell(() => setView('receipt'));
      return;
    }
    errorTracker.increment();
    if (ending?.outcome === 'unknown') {
      // The bank may have booked the check although the response was lost.
      refresh();
    }
    const warnings = ending?.warnings ?? [];
    if (ending?.outcome === 'warned') {
      ending.tell(() => formBelow.handleWarnings(warnings));
    } else {
      formBelow.handleWarnings(warnings);
      ending?.tell();
    }
    setView('closing');
    logFirebaseEvent('error_rdc_submit');
  };

  return {
    status,
    view,
    finish,
    anotherDeposit: () => {
      formBelow.keepAccount();
      close();
      logFirebaseEvent('tap_rdc_another_dep');
    },
    done: () => {
      openTab('Feed');
      if (errorTracker.count === 0) {
        // Not cleared on unmount, because the screen is closed before the timer ends.
        setTimeout(() => {
          promptRating();
          logFirebaseEvent('tap_rdc_done');
        }, APP_REVIEW_DRAWER_DELAY);
      }
    },
  };
}
