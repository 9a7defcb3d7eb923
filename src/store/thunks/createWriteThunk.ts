import type { UnknownAction } from '@reduxjs/toolkit';
import type { RootState } from '../reducers';
import type { AppThunk } from '../setupStore';

type Effect = UnknownAction | AppThunk<unknown>;

interface Write<Given extends unknown[], Reply> {
  /** A write that is running isn't started twice. */
  isRunning?(state: RootState): boolean;
  start?(): Effect;
  send(...given: Given): AppThunk<Promise<Reply>>;
  receive(reply: Reply, ...given: Given): Effect;
  /** Ends a write that failed, so that the member can try again. */
  cancel?(): Effect;
  /** Rejects a second write with this text, in place of leaving it out. */
  busyText?: string;
}

/**
 * Makes a thunk that sends what the member entered and stores the reply. A failure rejects, and the screen tells it.
 * @deprecated Use `useStoredRequest`. Money moves through `usePaymentRequest`.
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
