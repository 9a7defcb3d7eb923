import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

interface SentPayment {
  idempotencyKey: string;
  /** Milliseconds since 1970. */
  sentAt: number;
  /** What the member accepted with it, as the bank sent it. */
  acceptedWarnings?: unknown;
}

/**
 * Payments that were sent and of which nobody knows yet whether the bank has booked them, each under the digest of what was
 * asked for. They outlive the application and the session, because a member may try again after signing in anew.
 */
type UnansweredPayments = Record<string, SentPayment>;

/** Whoever asks for the same thing later than this means another payment. */
const SAME_PAYMENT_MS = 60 * 60 * 1000;

const initialState: UnansweredPayments = {};

const slice = createSlice({
  name: 'unansweredPayments',
  initialState,
  reducers: {
    send: {
      prepare: (request: string, idempotencyKey: string, acceptedWarnings?: unknown) => ({
        payload: { request, payment: { idempotencyKey, sentAt: Date.now(), acceptedWarnings } },
      }),
      reducer(state, { payload }: PayloadAction<{ request: string; payment: SentPayment }>) {
        for (const [request, { sentAt }] of Object.entries(state)) {
          if (payload.payment.sentAt - sentAt >= SAME_PAYMENT_MS) {
            delete state[request];
          }
        }
        state[payload.request] = payload.payment;
      },
    },
    answer(state, { payload: request }: PayloadAction<string>) {
      delete state[request];
    },
  },
});

export const { actions } = slice;
export const reducers = { unansweredPayments: slice.reducer };

export interface StateWithUnansweredPayments {
  unansweredPayments: UnansweredPayments;
}

/** The attempt with which the same thing was asked for in vain. */
export function selectUnanswered(state: StateWithUnansweredPayments, request: string): SentPayment | undefined {
  const sent = state.unansweredPayments[request];
  return sent && Date.now() - sent.sentAt < SAME_PAYMENT_MS ? sent : undefined;
}
