import { useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { showInForeground } from '@/platform/runOnceInForeground';
import {
  actions,
  hashUserId,
  type JournalEntry,
  selectPaymentsWithUnseenOutcome,
} from '../../entities/transfers/paymentJournal';
import { selectUser } from '../../entities/user/selectors';
import { useReferenceTo } from '../../memo/useReferenceTo';
import { useLibrary } from '../../provider/useLibrary';
import { createSessionEndCheck } from '../../requests/session';
import type { PaymentStore } from './doubts';
import { TOAST_KINDS } from './paymentEndings';

/** Delays the toasts until the first screen is open, because navigation closes earlier toasts. */
const DELAY_MS = 1000;

/** After a sign-in, shows payment outcomes that the member missed, because the application or session had ended. */
export function useNotifyOfPaymentOutcomes(isSignedIn: boolean): void {
  const store: PaymentStore = useStore<ReturnType<PaymentStore['getState']>>();
  const network = useLibrary('network');
  const toasts = useReferenceTo(useLibrary('toasts'));
  // Another member can sign in while `isSignedIn` stays true, so the effect depends on the session.
  const session = useSelector(() => network.currentSession?.());

  // biome-ignore lint/correctness/useExhaustiveDependencies: the effect runs again for each session
  useEffect(() => {
    if (!isSignedIn) {
      return;
    }
    const hasSessionEnded = createSessionEndCheck(network);
    const readUntold = () =>
      selectPaymentsWithUnseenOutcome(store.getState(), hashUserId(selectUser(store.getState())?.id));
    const untold = readUntold();
    let shown: JournalEntry[] = [];
    const show = () => {
      // Skips payments that were sent after the sign-in and have no response yet. Their own screen shows the outcome.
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
