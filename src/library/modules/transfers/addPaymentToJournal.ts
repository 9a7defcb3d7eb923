import { actions, isIdempotencyKeyExpired, type JournalEntry } from '../../entities/transfers/paymentJournal';
import { isRejectedPayment } from '../../entities/transfers/transferState';
import type { Action } from '../../requests/action';
import { getServerTime } from '../../requests/bankTime';
import { isRecord } from '../../requests/createRecordReader';
import { createIdempotencyKey } from '../../requests/idempotency';
import { createPaymentFingerprints, type PaymentStore } from './doubts';
import { getUnknownOutcomeText, type PaymentFailure, type PaymentTexts, parsePaymentFailure } from './paymentEndings';

/** One that was sent belongs to that payment for good. */
const usedKeys = new Set<string>();

function getUnusedIdempotencyKey(given?: string): string {
  const key = given && !usedKeys.has(given) ? given : createIdempotencyKey();
  usedKeys.add(key);
  return key;
}

const translateToEnglish = (_id: string, english: string) => english;

/** For the older writes, which have no translations at hand. */
const TEXTS = {
  success: 'Payment sent',
  error: 'Payment could not be sent',
  unknown: getUnknownOutcomeText(translateToEnglish, 'payment'),
  known: getUnknownOutcomeText(translateToEnglish, 'earlierTry'),
};

/**
 * Writes a payment down before it leaves, with the key under which the bank books it once. If an earlier one is sent again,
 * that is its key, and what leaves is still what its member has just seen. Nothing must leave unless `isWritten`.
 */
export function addPaymentToJournal(
  { getState, dispatch }: PaymentStore,
  action: Action,
  texts: PaymentTexts & { unknown: string } = TEXTS,
  earlier?: JournalEntry,
) {
  const described = createPaymentFingerprints(getState(), action);
  const isReworded = earlier !== undefined && earlier.wording !== described.wording;
  // The same words are those that left first, with the warnings that were accepted then.
  const { acceptedWarnings } = earlier && !isReworded ? earlier : described;
  const mayBeForgotten = earlier && isIdempotencyKeyExpired(earlier);
  const idempotencyKey = earlier?.idempotencyKey ?? getUnusedIdempotencyKey(action.options?.idempotencyKey);
  const read = () => getState().paymentJournal[idempotencyKey];

  let written: JournalEntry | undefined;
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
      // Whatever happens from now on, nobody can say more than this until there is an answer.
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
    /** For what was stopped before the bank had taken it, and whose member knows why. */
    takeBack: () => takeBack(),

    /**
     * Takes the answer to this very request, and gives the bank's refusal if it is one. Whoever stands between the phone and
     * the bank may say "OK" as well.
     */
    succeed(reply: unknown): string | undefined {
      if (!isRecord(reply)) {
        throw new Error('The reply to a payment is no record.', { cause: typeof reply });
      }
      const { isRefused = isRejectedPayment, refused = texts.error } = texts;
      const refusal = isRefused(reply) ? refused : undefined;
      answer(refusal ? 'refused' : 'done', refusal ?? texts.success);
      return refusal;
    },

    /** Says what became of a payment that never left, or whose request has failed. Never rejects. */
    async fail(error?: unknown): Promise<PaymentFailure & { message: string }> {
      if (!isWritten) {
        const [outcome, message] = earlier ? (['unknown', unknown] as const) : (['unsent', texts.error] as const);
        return { outcome, warnings: [], message, isUnwritten: true };
      }
      const failure = { ...(await parsePaymentFailure(error)), ...(texts.hidesReason && { message: undefined }) };
      const open = (earlier && failure.isKnown && texts.known) || unknown;
      if (failure.isKnown) {
        answer('unknown', open, true);
      }
      if (failure.outcome === 'unknown' || (failure.outcome === 'unsent' && earlier)) {
        return { outcome: 'unknown', warnings: [], message: open };
      }
      // Whoever stands in front of the books may say as much, and knows nothing of the first attempt. Books that have forgotten
      // its key may refuse this one because of it.
      if (earlier && (failure.isPlain || (failure.outcome === 'refused' && mayBeForgotten))) {
        return { ...failure, outcome: 'unknown', message: [failure.message, open].filter(Boolean).join(' ') };
      }
      const isJudged = failure.outcome === 'refused' || failure.outcome === 'warned';
      if (isJudged && earlier && (described.request || isReworded)) {
        // A bank may look at the words before it looks for the key, and a day may have passed since they left first. What there
        // is only once still goes by its key.
        const isKnown = described.request !== undefined;
        // An answer to the earlier one that has come meanwhile says more.
        const isOpen = read() === written;
        if (isOpen && earlier.isUntold) {
          // Whoever reads the refusal has still not heard of the earlier one, which may have been made.
          takeBack({ isKnown });
        } else if (isOpen) {
          // Whoever doesn't get to read it is told once more of the earlier one.
          answer('unknown', earlier.message, isKnown);
        }
      } else {
        answer(failure.outcome === 'unsent' ? 'unsent' : 'refused', texts.error);
      }
      return { ...failure, message: failure.message || texts.error };
    },

    /** The member has read what became of it. They may have asked for the same once more since. */
    tell(): void {
      if (read() === written) {
        dispatch(actions.tell(idempotencyKey));
      }
    },
  };
}
