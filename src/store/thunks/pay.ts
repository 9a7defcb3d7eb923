import { type Action, modules, type RequestOptions } from '@/library';
import type { AppThunk } from '../setupStore';
import { selectSessionId } from '../slices/session';
import { SessionEndedError, sendSigned } from './sendSigned';

interface PayOptions extends RequestOptions {
  /** Throws if the response is invalid. */
  read?(reply: unknown): unknown;
  /** Message for each outcome. It is shown at the next sign-in if the member hasn't seen the outcome yet. */
  texts?: Parameters<typeof modules.transfers.addPaymentToJournal>[2];
  unique?: Action['unique'];
}

/** A failed payment. `cause` is the request's error, or undefined if the payment was never sent. */
export class PaymentError extends Error {
  override name = 'PaymentError';
  readonly failure: modules.transfers.PaymentFailure;

  constructor(failure: modules.transfers.PaymentFailure, cause?: unknown) {
    super(cause instanceof Error ? cause.message : 'The payment could not be recorded in the journal.', { cause });
    this.failure = failure;
  }
}

/** An invalid response is an unknown outcome, because the money may have moved. */
function check(reply: unknown, read: PayOptions['read']): void {
  try {
    read?.(reply);
  } catch (cause) {
    throw new Error('The response to a payment is invalid.', { cause });
  }
}

/**
 * Sends a payment. After an unknown outcome, a retry reuses the idempotency key, so that the bank executes the payment
 * only once.
 * @deprecated Use `usePaymentRequest`, which prevents duplicates.
 */
export function pay<Reply>(
  url: string,
  payload: unknown,
  { read, texts, unique, ...options }: PayOptions = {},
): AppThunk<Promise<Reply>> {
  return async (dispatch, getState) => {
    const action = { url, options: { method: 'POST', payload, ...options }, unique };
    const { same } = modules.transfers.findPossibleDuplicates(getState(), action);
    const payment = modules.transfers.addPaymentToJournal({ dispatch, getState }, action, texts, same);
    const session = selectSessionId(getState());
    const hasSessionEnded = () => selectSessionId(getState()) !== session;
    // Once the member has seen the outcome on the calling screen, it isn't shown again at the next sign-in.
    const tell = () => payment.tell(hasSessionEnded);
    if (!payment.isWritten) {
      throw new PaymentError(await payment.fail());
    }
    try {
      const reply = await dispatch(sendSigned<Reply>(payment.action));
      check(reply, read);
      payment.succeed(reply);
      tell();
      return reply;
    } catch (error) {
      const failure = await payment.fail(error);
      // The member has signed out, so the outcome is reported at the next sign-in.
      if (error instanceof SessionEndedError) {
        throw error;
      }
      tell();
      throw new PaymentError(failure, error);
    }
  };
}
