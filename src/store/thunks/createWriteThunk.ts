import type { UnknownAction } from '@reduxjs/toolkit';
import type { RootState } from '../reducers';
import type { AppThunk } from '../setupStore';

type Effect = UnknownAction | AppThunk<unknown>;

interface Write<Given extends unknown[], Reply> {
  /** True while a write of this kind is in progress. A second write isn't sent. */
  isRunning?(state: RootState): boolean;
  start?(): Effect;
  send(...given: Given): AppThunk<Promise<Reply>>;
  receive(reply: Reply, ...given: Given): Effect;
  /** Resets the state after an error, so that the member can retry. */
  cancel?(): Effect;
  /** Error message for a second write. If undefined, the second write is ignored. */
  busyText?: string;
}

/**
 * Creates a thunk that sends the member's input and stores the response. Rejects on errors.
 * @deprecated Use `useStoredRequest`, or `usePaymentRequest` for payments.
 */
export function createWriteThunk<Given extends unknown[], Reply>(write: Write<Given, Reply>) {
  return (...given: Given): AppThunk<Promise<void>> =>
    async (dispatch, getState) => {
      if (write.isRunning?.(getState())) {
        if (write.busyText) {
          throw new Error(write.busyText);
        }
        return;
      }
      const run = (effect: Effect | undefined) => effect && dispatch(effect);
      run(write.start?.());
      try {
        run(write.receive(await dispatch(write.send(...given)), ...given));
      } catch (error) {
        run(write.cancel?.());
        throw error;
      }
    };
}
