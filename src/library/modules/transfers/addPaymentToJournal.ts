import { showInForeground } from '@/platform/runOnceInForeground';
import { actions, isIdempotencyKeyExpired, type JournalEntry } from '../../entities/transfers/paymentJournal';
import { isRejectedPayment } from '../../entities/transfers/transferState';
import type { Action } from '../../requests/action';
import { getServerTime } from '../../requests/bankTime';
import { isRecord } from '../../requests/createRecordReader';
import { createIdempotencyKey } from '../../requests/idempotency';
import { createPaymentFingerprints, type PaymentStore } from './doubts';
import {
  getUnknownOutcomeText,
  isUnauthorizedPayment,
  type PaymentFailure,
  type PaymentTexts,
  parsePaymentFailure,
} from './paymentEndings';

/** Idempotency keys that were already sent, and must not be reused for another payment. */
const usedKeys = new Set<string>();

function getUnusedIdempotencyKey(given?: string): string {
  const key = given && !usedKeys.has(given) ? given : createIdempotencyKey();
  usedKeys.add(key);
  return key;
}

/** After a 401 response, the session may end and close the message before the member has read it. */
const SEEN_AFTER_UNAUTHORIZED_MS = 10_000;

/** Callbacks that record the outcomes of payments with a 401 response as seen. */
const unauthorizedOutcomes = new Set<() => void>();

const translateToEnglish = (_id: string, english: string) => english;

/** Default messages for callers of the deprecated `pay` thunk that pass none. */
const TEXTS = {
  success: 'Payment sent',
  error: 'Payment could not be sent',
  unknown: getUnknownOutcomeText(translateToEnglish, 'payment'),
  known: getUnknownOutcomeText(translateToEnglish, 'earlierTry'),
};

/**
 * Records a payment in the journal before it is sent. A retry keeps the idempotency key of the `retried` payment, but
 * sends what the member has just reviewed. Nothing may be sent unless `isWritten` is true.
 */
export function addPaymentToJournal(
  { getState, dispatch }: PaymentStore,
  action: Action,
  texts: PaymentTexts & { unknown: string } = TEXTS,
  retried?: JournalEntry,
) {
  // Otherwise, a member who has paid successfully since would be told after the next sign-in that the payment failed.
  for (const recordAsSeen of unauthorizedOutcomes) {
    recordAsSeen();
  }
  // Read again, because the outcome may just have been recorded as seen.
  const earlier = retried && (getState().paymentJournal[retried.idempotencyKey] ?? retried);
  const described = createPaymentFingerprints(getState(), action);
  const isReworded = earlier !== undefined && earlier.wording !== described.wording;
  // An unchanged retry must repeat the first request exactly, including the warnings that were accepted then.
  const { acceptedWarnings } = earlier && !isReworded ? earlier : described;
  const mayBeForgotten = earlier && isIdempotencyKeyExpired(earlier);
  const idempotencyKey = earlier?.idempotencyKey ?? getUnusedIdempotencyKey(action.options?.idempotencyKey);
  const read = () => getState().paymentJournal[idempotencyKey];

  let written: JournalEntry | undefined;
  let isUnauthorized = false;
  const note = (change: Parameters<PaymentStore['dispatch']>[0]) => {
    const result = dispatch(change);
    written = read();
    return !(result instanceof Error);
  };
  const answer = (outcome: JournalEntry['outcome'], message: string, isKnown?: boolean) =>
    note(actions.answer({ idempotencyKey, outcome, message, ...(isKnown && { isKnown }) }));
  const { unknown } = texts;
  const isWritten = note(
    actions.write({
      ...described,
      writtenAt: getServerTime(),
      ...earlier,
      idempotencyKey,
      owner: described.owner,
      // Until there is a response, the payment may or may not have been made.
      outcome: 'unknown',
      message: unknown,
      isUntold: true,
    }),
  );
  const takeBack = (known?: Partial<JournalEntry>) =>
    dispatch(actions.takeBack({ key: idempotencyKey, earlier: earlier && { ...earlier, ...known } }));
  if (!isWritten) {
    takeBack();
  }

  const { ignore_warnings, ...payload } = Object(action.options?.payload);
  const body = { ...payload, ...(acceptedWarnings && { ignore_warnings: acceptedWarnings }) };
  const options = { ...action.options, payload: action.options?.payload && body, idempotencyKey };
  return {
    isWritten,
    idempotencyKey,
    wording: described.wording,
    action: { ...action, options },
    /** Undoes the journal entry of a payment that was cancelled before the bank accepted it. */
    takeBack: () => takeBack(),

    /**
     * Records a 2xx response. Returns an error message if it contains a rejected payment. Throws if the body isn't a
     * JSON object, because a proxy may have sent it.
     */
    succeed(reply: unknown): string | undefined {
      if (!isRecord(reply)) {
        throw new Error('The response to a payment is not a JSON object.', { cause: typeof reply });
      }
      const { isRefused = isRejectedPayment, refused = texts.error } = texts;
      const refusal = isRefused(reply) ? refused : undefined;
      answer(refusal ? 'refused' : 'done', refusal ?? texts.success);
      return refusal;
    },

    /** Records the outcome of a payment that has failed or was never sent. Never rejects. */
    async fail(error?: unknown): Promise<PaymentFailure & { message: string }> {
      if (!isWritten) {
        const [outcome, message] = earlier ? (['unknown', unknown] as const) : (['unsent', texts.error] as const);
        return { outcome, warnings: [], message, isUnwritten: true };
      }
      isUnauthorized = isUnauthorizedPayment(error);
      const failure = { ...(await parsePaymentFailure(error)), ...(texts.hidesReason && { message: undefined }) };
      const open = (earlier && failure.isKnown && texts.known) || unknown;
      if (failure.isKnown) {
        answer('unknown', open, true);
      }
      if (failure.outcome === 'unknown' || (failure.outcome === 'unsent' && earlier)) {
        return { outcome: 'unknown', warnings: [], message: open };
      }
      // The first attempt may still have been booked: a gateway may have rejected the retry, or the bank didn't
      // recognise the expired idempotency key.
      if (earlier && (failure.isPlain || (failure.outcome === 'refused' && mayBeForgotten))) {
        return { ...failure, outcome: 'unknown', message: [failure.message, open].filter(Boolean).join(' ') };
      }
      const isJudged = failure.outcome === 'refused' || failure.outcome === 'warned';
      if (isJudged && earlier && (described.request || isReworded)) {
        // Banks may validate the payload before they look up the idempotency key, so the first attempt may have been
        // booked. `isKnown` prevents another retry, except for unique payments, such as check deposits.
        const isKnown = described.request !== undefined;
        // False if the response to the first attempt has arrived in the meantime.
        const isOpen = read() === written;
        if (isOpen && earlier.isUntold) {
          // The member hasn't seen the unknown outcome of the first attempt. Restoring the attempt's journal entry
          // shows that outcome after the next sign-in.
          takeBack({ isKnown });
        } else if (isOpen) {
          // If the member doesn't see this rejection, the first attempt's outcome is shown after the next sign-in.
          answer('unknown', earlier.message, isKnown);
        }
      } else {
        answer(failure.outcome === 'unsent' ? 'unsent' : 'refused', texts.error);
      }
      return { ...failure, message: failure.message || texts.error };
    },

    /**
     * Calls `show` once the application is in the foreground, and then records that the member has seen the outcome,
     * unless the session has ended or the payment has been retried since.
     */
    tell(hasSessionEnded: () => boolean, show = () => {}): void {
      const recordAsSeen = () => {
        unauthorizedOutcomes.delete(recordAsSeen);
        if (!hasSessionEnded() && read() === written) {
          dispatch(actions.tell(idempotencyKey));
        }
      };
      if (isUnauthorized) {
        unauthorizedOutcomes.add(recordAsSeen);
      }
      showInForeground(
        () => hasSessionEnded() || show(),
        recordAsSeen,
        isUnauthorized ? SEEN_AFTER_UNAUTHORIZED_MS : undefined,
      );
    },
  };
}
