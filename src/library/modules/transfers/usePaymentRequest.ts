import { useCallback, useContext, useRef } from 'react';
import { useStore } from 'react-redux';
import { showInForeground } from '@/platform/runOnceInForeground';
import { type JournalEntry, actions as journalActions } from '../../entities/transfers/paymentJournal';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useReferenceTo } from '../../memo/useReferenceTo';
import { type LibraryTranslations, useLibrary } from '../../provider/useLibrary';
import type { Action } from '../../requests/action';
import type { SendOptions } from '../../requests/sendOptions';
import { createSessionEndCheck, useStateOfSession } from '../../requests/session';
import { REQUEST_STATUS } from '../../requests/useRequest';
import { useRequestWithFeedback } from '../../requests/useRequestWithFeedback';
import { addPaymentToJournal } from './addPaymentToJournal';
import { findPossibleDuplicates, type PaymentStore } from './doubts';
import {
  getStorageFullText,
  getUnknownOutcomeText,
  mayHaveReachedServer,
  type PaymentFailure,
  type PaymentResult,
  type PaymentTexts,
  TOAST_KINDS,
} from './paymentEndings';
import { DuplicateQuestionContext } from './paymentQuestion';

interface PaymentOptions<Reply> extends Omit<SendOptions<Reply>, 'beforeRetry'> {
  texts: PaymentTexts;
  /**
   * Asked last of all before the payment leaves, and again before an error handler sends it once more. Whoever says no has told
   * the member why.
   */
  mayLeave?(): Promise<boolean>;
}

/** Says what only the member can mend. */
function getFailureHint(translations: LibraryTranslations, { isUnwritten, isUnconfirmed }: PaymentFailure) {
  if (isUnwritten) {
    return getStorageFullText(translations);
  }
  return isUnconfirmed
    ? translations.getString(
        'payment-error-not-confirmed',
        null,
        'Nothing was sent. Please confirm that it is you and try again.',
      )
    : undefined;
}

/**
 * Sends what moves money, so that nothing is booked twice. A second press sends nothing while the first is under way. Until the
 * bank has answered, the same goes out from this screen under the same key. Anywhere else the member is asked first whether
 * they are trying an earlier payment again, if nobody knows what became of one. Whatever they say, what leaves is what they
 * have just seen.
 *
 * `send` gives nothing when it sent nothing. Otherwise it promises how the payment ended, once all callbacks have run, and
 * whoever called it tells the member: `ending.tell()`. Nothing comes of a payment whose session is over, or that the member
 * doesn't want after all, or that `mayLeave` has stopped.
 */
export function usePaymentRequest() {
  const { send: sendRequest, loading, status } = useRequestWithFeedback();
  /** The request tells nothing of a payment that never left, nor of a refusal in a reply like any other. */
  const [hasFailed, setHasFailed] = useStateOfSession(false);
  const store: PaymentStore = useStore<ReturnType<PaymentStore['getState']>>();
  const host = useReferenceTo({
    setHasFailed,
    network: useLibrary('network'),
    toasts: useLibrary('toasts'),
    translations: useLibrary('translations'),
    ask: useContext(DuplicateQuestionContext),
  });
  // The request's own state is that of the last drawing, which two quick presses share.
  const isSending = useRef(false);
  /** What was last asked for here, and the key under which it leaves. */
  const last = useRef<{ wording: string; idempotencyKey: string }>(undefined);

  /** The keys of those that aren't sent again here, as their member has said. */
  const others = useRef<readonly string[]>([]);

  /**
   * Gives the earlier payment that is sent again, if it is one, and those whose member has looked for them. Gives nothing when
   * none of it is to leave.
   */
  const findEarlier = useCallback(
    async (action: Action): Promise<{ again?: JournalEntry; settled?: JournalEntry[] } | undefined> => {
      const { amountCents, wording, repeatable, past, same } = findPossibleDuplicates(store.getState(), action);
      const key = wording === last.current?.wording ? last.current.idempotencyKey : undefined;
      const again = repeatable.find(({ idempotencyKey }) => idempotencyKey === key);
      if (amountCents === undefined || again) {
        return { again: again ?? same };
      }
      // Who is trying one again may still have to look for another.
      let chosen: JournalEntry | undefined;
      for (const found of [repeatable, past]) {
        const doubts = found.filter(({ idempotencyKey }) => !others.current.includes(idempotencyKey));
        const question = { amountCents, doubts, canRepeat: found === repeatable, same };
        const answer = doubts.length === 0 ? {} : await host.current.ask(question);
        if (!answer) {
          return undefined;
        }
        chosen ??= answer.again;
        const rest = doubts.filter((doubt) => doubt !== chosen);
        others.current = [...others.current, ...rest.map(({ idempotencyKey }) => idempotencyKey)];
      }
      return { again: chosen, settled: past };
    },
    [store, host],
  );

  const sendNow = useCallback(
    async <Reply>({
      texts,
      mayLeave,
      ...options
    }: PaymentOptions<Reply>): Promise<PaymentResult<Reply> | undefined> => {
      const hasSessionEnded = createSessionEndCheck(host.current.network);
      const earlier = await findEarlier(options.action);
      if (!earlier || (mayLeave && !(await mayLeave())) || hasSessionEnded()) {
        return undefined;
      }
      const translate = (id: string, english: string) => host.current.translations.getString(id, null, english);
      const {
        unknown = getUnknownOutcomeText(translate, 'transfer'),
        known = getUnknownOutcomeText(translate, 'earlierTry'),
      } = texts;
      const payment = addPaymentToJournal(store, options.action, { ...texts, unknown, known }, earlier.again);
      last.current = payment;
      if (payment.isWritten && earlier.settled) {
        store.dispatch(journalActions.letGo(earlier.settled));
      }
      let accepted: { reply: Reply; refusal?: string } | undefined;
      let failed: ReturnType<typeof payment.fail> | undefined;

      const prepareTelling = (outcome: keyof typeof TOAST_KINDS, message: string) => ({
        message,
        // The newest takes the place of one that says the same.
        tell(show = () => host.current.toasts.throwToast({ kind: TOAST_KINDS[outcome], message, uniqueId: message })) {
          showInForeground(
            () => hasSessionEnded() || show(),
            () => hasSessionEnded() || payment.tell(),
          );
        },
      });
      const finish = async (): Promise<PaymentResult<Reply> | undefined> => {
        const failure = await failed;
        if (failure) {
          const { outcome, warnings } = failure;
          const hint = getFailureHint(host.current.translations, failure);
          const message = hint && outcome === 'unknown' ? `${hint} ${failure.message}` : (hint ?? failure.message);
          return { outcome, warnings, hint, ...prepareTelling(outcome, message) };
        }
        if (!accepted) {
          return undefined;
        }
        const { reply, refusal } = accepted;
        return refusal
          ? { outcome: 'refused', warnings: [], reply, ...prepareTelling('refused', refusal) }
          : { outcome: 'done', reply, ...prepareTelling('done', texts.success) };
      };
      host.current.setHasFailed(() => !payment.isWritten);
      if (!payment.isWritten) {
        failed = payment.fail();
        return finish();
      }
      const stopped = new Error('The payment was stopped before it left.');
      return sendRequest<Reply>({
        ...options,
        action: payment.action,
        async beforeRetry() {
          if (mayLeave && !(await mayLeave())) {
            throw stopped;
          }
        },
        onData(reply) {
          const refusal = payment.succeed(reply);
          accepted = { reply, refusal };
          host.current.setHasFailed(() => refusal !== undefined);
          options.onData?.(reply);
        },
        onSuccess(reply) {
          if (!accepted?.refusal) {
            options.onSuccess?.(reply);
          }
        },
        // Nobody is left who could be told now, but at their next sign-in they are told the truth.
        onLateData: payment.succeed,
        onLateError(error) {
          // Whatever was sent may have been asked for again since, and then this isn't the last word on it.
          if (!mayHaveReachedServer(error)) {
            payment.fail(error);
          }
        },
        onError(error, setErrorMessage) {
          if (error === stopped) {
            payment.takeBack();
          } else if (!accepted) {
            // What was booked stays so, even if nobody can use the reply.
            failed = payment.fail(error);
          }
          options.onError?.(error, setErrorMessage);
        },
      }).then(finish, finish);
    },
    [sendRequest, store, host, findEarlier],
  );

  const send = useCallback(
    <Reply>(options: PaymentOptions<Reply>): Promise<PaymentResult<Reply> | undefined> | undefined => {
      if (isSending.current) {
        return undefined;
      }
      isSending.current = true;
      return sendNow(options).finally(() => {
        isSending.current = false;
      });
    },
    [sendNow],
  );
  return useObjectMemo({ send, loading, status: hasFailed ? REQUEST_STATUS.error : status });
}
