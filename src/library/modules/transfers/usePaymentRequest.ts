import { useCallback, useRef } from 'react';
import { useStore } from 'react-redux';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useReferenceTo } from '../../memo/useReferenceTo';
import { useLibrary } from '../../provider/useLibrary';
import type { SendOptions } from '../../requests/sendOptions';
import { useRequestWithFeedback } from '../../requests/useRequestWithFeedback';
import { beginPayment, type PaymentStore } from './beginPayment';
import {
  MAY_BE_POSTED,
  NOTICE_KINDS,
  type PaymentEnding,
  type PaymentFailure,
  type PaymentTexts,
} from './paymentEndings';

export interface PaymentOptions<Reply> extends SendOptions<Reply> {
  texts: PaymentTexts;
}

/**
 * Sends what moves money, so that nothing is booked twice. A second press sends nothing while the first is under way. The
 * same payment keeps its idempotency key until the member knows the bank's answer, also on another screen and after a new
 * start of the application; every other payment gets a key that was never used.
 *
 * `send` gives nothing when it sent nothing. Otherwise it promises how the payment ended, once all callbacks have run, and
 * whoever called it tells the member: `ending.tell()`. Nothing comes of a payment whose session is over.
 */
export function usePaymentRequest() {
  const { send: sendRequest, loading, status } = useRequestWithFeedback();
  const store: PaymentStore = useStore<ReturnType<PaymentStore['getState']>>();
  const toasts = useReferenceTo(useLibrary('toasts'));
  // The request's own state is that of the last drawing, which two quick presses share.
  const isSending = useRef(false);

  const send = useCallback(
    <Reply>({ texts, ...options }: PaymentOptions<Reply>): Promise<PaymentEnding<Reply> | undefined> | undefined => {
      if (isSending.current) {
        return undefined;
      }
      isSending.current = true;
      const payment = beginPayment(store, options.action);
      let accepted: { reply: Reply } | undefined;
      let failed: Promise<PaymentFailure> | undefined;

      const prepareTelling = (outcome: keyof typeof NOTICE_KINDS, message: string) => ({
        message,
        tell(show = () => toasts.current.throwToast({ kind: NOTICE_KINDS[outcome], message })) {
          show();
          // Without the bank's answer it stays the same payment, however often the member was told so.
          if (outcome !== 'unknown') {
            payment.settle();
          }
        },
      });
      const finish = async (): Promise<PaymentEnding<Reply> | undefined> => {
        const failure = await failed;
        isSending.current = false;
        if (failure) {
          const { outcome, errors, warnings } = failure;
          const message = outcome === 'unknown' ? MAY_BE_POSTED : errors[0]?.description || texts.error;
          return { outcome, warnings, ...prepareTelling(outcome, message) };
        }
        return accepted && { outcome: 'done', ...accepted, ...prepareTelling('done', texts.success) };
      };
      return sendRequest<Reply>({
        ...options,
        action: payment.action,
        onData(reply) {
          accepted = { reply };
          options.onData?.(reply);
        },
        onError(error, setErrorMessage) {
          failed = payment.readFailure(error, accepted !== undefined);
          options.onError?.(error, setErrorMessage);
        },
      }).then(finish, finish);
    },
    [sendRequest, store, toasts],
  );
  return useObjectMemo({ send, loading, status });
}
