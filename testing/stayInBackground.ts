/*
 * Plays a change to the background and back to the `AppState` listeners, with `Date.now` fixed at
 * each step, so no real time passes. `AppState.addEventListener` must be a Jest mock, because its
 * recorded calls supply the listeners.
 */
import { act } from '@testing-library/react-native';
import { AppState } from 'react-native';

/** Simulates that the app returns after this time in the background. */
export async function stayInBackground(seconds: number): Promise<void> {
  const leftAt = Date.now();
  const clock = jest.spyOn(Date, 'now');
  // For 60 seconds, 'active' and 'background' both happen at `leftAt`, and the return at `leftAt`
  // + 60000 milliseconds.
  for (const [state, now] of [
    ['active', leftAt],
    ['background', leftAt],
    ['active', leftAt + seconds * 1000],
  ] as const) {
    clock.mockReturnValue(now);
    await act(async () => {
      // Iterates over a copy, so subscriptions that a listener adds are first called in the next
      // step.
      for (const [, listener] of [...jest.mocked(AppState.addEventListener).mock.calls]) {
        listener(state);
      }
    });
  }
  clock.mockRestore();
}
