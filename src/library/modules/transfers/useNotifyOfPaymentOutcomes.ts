import { useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { showInForeground } from '@/platform/runOnceInForeground';
import {
  actions,
  hashUserId,
  type JournalEntry,
  selectUnreportedPayments,
} from '../../entities/transfers/paymentJournal';
import { selectUser } from '../../entities/user/selectors';
import { useReferenceTo } from '../../memo/useReferenceTo';
import { useLibrary } from '../../provider/useLibrary';
import { createSessionEndCheck } from '../../requests/session';
import type { PaymentStore } from './doubts';
import { TOAST_KINDS } from './paymentEndings';

/** By then the first screen has opened, with which earlier notices go. */
const DELAY_MS = 1000;

/**
 * Tells members after they have signed in what became of payments that had ended without a word: the application was
 * closed, or their session was over.
 */
export function useNotifyOfPaymentOutcomes(isSignedIn: boolean): void {
  const store: PaymentStore = useStore<ReturnType<PaymentStore['getState']>>();
  const network = useLibrary('network');
  const toasts = useReferenceTo(useLibrary('toasts'));
  // Another member may sign in without anybody having signed out.
  const session = useSelector(() => network.currentSession?.());

  // biome-ignore lint/correctness/useExhaustiveDependencies: each session has something of its own to tell
  useEffect(() => {
    if (!isSignedIn) {
      return;
    }
    const hasSessionEnded = createSessionEndCheck(network);
    const readUntold = () => selectUnreportedPayments(store.getState(), hashUserId(selectUser(store.getState())?.id));
    const untold = readUntold();
    let shown: JournalEntry[] = [];
    const show = () => {
      // An answer may have come since. Whoever has asked for the same meanwhile hears of it there.
      const isOver = (entry: JournalEntry) => entry.outcome !== 'unknown' || untold.includes(entry);
      shown = hasSessionEnded() ? [] : readUntold().filter(isOver);
      for (const { outcome, message } of shown) {
        toasts.current.throwToast({ kind: TOAST_KINDS[outcome], message });
      }
    };
    const settle = () => {
      const { paymentJournal } = store.getState();
      for (const entry of shown) {
        if (!hasSessionEnded() && paymentJournal[entry.idempotencyKey] === entry) {
          store.dispatch(actions.tell(entry.idempotencyKey));
        }
      }
    };
    const timer = untold.length > 0 ? setTimeout(() => showInForeground(show, settle), DELAY_MS) : undefined;
    return () => clearTimeout(timer);
  }, [isSignedIn, session, store, network, toasts]);
}
