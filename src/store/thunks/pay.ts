import { type Action, modules, type RequestOptions } from '@/library';
import { showInForeground } from '@/platform/runOnceInForeground';
import type { AppThunk } from '../setupStore';
import { selectSessionId } from '../slices/session';
import { SessionEndedError, sendSigned } from './sendSigned';

interface PayOptions extends RequestOptions {
  /** Throws when nobody can make anything of the reply. */
  read?(reply: unknown): unknown;
  /** One is told at the member's next sign-in, if the application ended before they could see what became of it. */
  texts?: Parameters<typeof modules.transfers.addPaymentToJournal>[2];
  unique?: Action['unique'];
}

/** A payment that has failed. Its cause is what it failed with, unless it never left. */
export class PaymentError extends Error {
  override name = 'PaymentError';
  readonly failure: modules.transfers.PaymentFailure;

  constructor(failure: modules.transfers.PaymentFailure, cause?: unknown) {
    super(cause instanceof Error ? cause.message : 'The payment could not be written down.', { cause });
    this.failure = failure;
  }
}

/** What can't be read is no answer, and the money may have moved. */
function check(reply: unknown, read: PayOptions['read']): void {
  try {
    read?.(reply);
  } catch (cause) {
    throw new Error('The reply to a payment is unreadable.', { cause });
  }
}

/**
 * Sends a request that moves money. Asked for again before the bank has answered, the same goes out under the same key and is
 * done once.
 * @deprecated Use `usePaymentRequest`, which books nothing twice.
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
    // The screen that asked for it shows how it ended.
    const tell = () =>
      showInForeground(
        () => {},
        () => hasSessionEnded() || payment.tell(),
      );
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
      // One that came too late may have been any answer, and nobody is there who could be told.
      if (error instanceof SessionEndedError) {
        throw error;
      }
      tell();
      throw new PaymentError(failure, error);
    }
  };
}
