import { useCallback, useContext, useRef } from 'react';
import { useStore } from 'react-redux';
import { type JournalEntry, actions as journalActions } from '../../entities/transfers/paymentJournal';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useReferenceTo } from '../../memo/useReferenceTo';
import { type LibraryTranslations, useLibrary } from '../../provider/useLibrary';
import type { Action } from '../../requests/action';
import type { SendOptions } from '../../requests/sendOptions';
import { createSessionEndCheck, useSessionScopedState } from '../../requests/session';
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
import { DuplicatePaymentPromptContext } from './paymentQuestion';

interface PaymentOptions<Reply> extends Omit<SendOptions<Reply>, 'beforeRetry'> {
  texts: PaymentTexts;
  /**
   * Last check before the payment is sent or retried. Before it resolves to false, it has to show the reason to the
   * member.
   */
  mayLeave?(): Promise<boolean>;
}

/** Returns the message for a problem that only the member can solve, such as full storage. */
function getFailureHint(
  translations: LibraryTranslations,
  { isUnwritten, isUnconfirmed, isUnauthorized }: PaymentFailure,
) {
  if (isUnwritten) {
    return getStorageFullText(translations);
  }
  if (isUnconfirmed) {
    return translations.getString(
      'payment-error-not-confirmed',
      null,
      'Nothing was sent. Please confirm that it is you and try again.',
    );
  }
  return isUnauthorized
    ? translations.getString('payment-error-unauthorized', null, 'Nothing was sent. Please try again.')
    : undefined;
}

/**
 * Sends payments so that none is booked twice. Until the bank has responded, retries on the same screen reuse the
 * idempotency key. On another screen, the member is first asked whether they are retrying an earlier payment with an
 * unknown outcome. The payload is always the one that the member has just reviewed.
 *
 * `send` returns undefined if another payment is in flight. Otherwise it resolves to the outcome, which the caller has
 * to show with `tell()`, or to undefined if the session has ended or the payment was cancelled.
 */
export function usePaymentRequest() {
  const { send: sendRequest, loading, status } = useRequestWithFeedback();
  /** True if the payment was never sent, or was rejected in a 2xx response. The request's `status` shows neither. */
  const [hasFailed, setHasFailed] = useSessionScopedState(false);
  const store: PaymentStore = useStore<ReturnType<PaymentStore['getState']>>();
  const host = useReferenceTo({
    setHasFailed,
    network: useLibrary('network'),
    toasts: useLibrary('toasts'),
    translations: useLibrary('translations'),
    ask: useContext(DuplicatePaymentPromptContext),
  });
  // A ref, because `loading` changes only with the next render and wouldn't block a quick second press.
  const isSending = useRef(false);
  /** The last payment that was sent from this screen. */
  const last = useRef<{ wording: string; idempotencyKey: string }>(undefined);

  /** Idempotency keys of earlier payments that the member doesn't want to retry. */
  const others = useRef<readonly string[]>([]);

  /**
   * Resolves to the earlier payment to retry (`again`) and those that the member has checked in the history
   * (`settled`), or to undefined if the member has cancelled the payment.
   */
  const findEarlier = useCallback(
    async (action: Action): Promise<{ again?: JournalEntry; settled?: JournalEntry[] } | undefined> => {
      const { amountCents, wording, repeatable, past, same } = findPossibleDuplicates(store.getState(), action);
      const key = wording === last.current?.wording ? last.current.idempotencyKey : undefined;
      const again = repeatable.find(({ idempotencyKey }) => idempotencyKey === key);
      if (amountCents === undefined || again) {
        return { again: again ?? same };
      }
      // Even if the member retries a recent payment, they may have to check older ones in the payment history.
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
        // With the message as id, a new toast replaces an earlier one with the same message.
        tell(show = () => host.current.toasts.throwToast({ kind: TOAST_KINDS[outcome], message, uniqueId: message })) {
          payment.tell(hasSessionEnded, show);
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
      const stopped = new Error('The payment was cancelled before it was sent.');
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
        // After the session has ended, the outcome is only recorded. The member sees it after the next sign-in.
        onLateData: payment.succeed,
        onLateError(error) {
          // A payment that was sent may have been retried since, so this error doesn't determine its outcome.
          if (!mayHaveReachedServer(error)) {
            payment.fail(error);
          }
        },
        onError(error, setErrorMessage) {
          if (error === stopped) {
            payment.takeBack();
          } else if (!accepted) {
            // Skipped after a 2xx response: the payment is booked even if a callback throws.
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
