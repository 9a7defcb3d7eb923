/*
 * Tests the toast actions with a store and a fake clock, and compares the id of an error toast
 * with a fixed digest.
 */
import { createTestStore } from 'testing/renderApp';
import { actions, selectToasts } from './toasts';

test('identical errors are shown once, success toasts close automatically, and other toasts stay open', () => {
  jest.useFakeTimers({ now: 1000 });
  const store = createTestStore();
  const shown = () => Object.values(selectToasts(store.getState())).map(({ kind, timestamp }) => [kind, timestamp]);

  const id = store.dispatch(actions.throwToast({ kind: 'error', message: 'Offline.' }));
  store.dispatch(actions.throwToast({ kind: 'info', message: 'News.' }));
  store.dispatch(actions.throwToast({ kind: 'info', message: 'News.' }));
  store.dispatch(actions.throwToast({ kind: 'success', message: 'Saved.' }));
  // Stops one millisecond before the success toast expires, at time 5999.
  jest.advanceTimersByTime(4999);
  // The repeated error has the same id, so it replaces the first one and takes the time 5999 but
  // keeps its position.
  expect(store.dispatch(actions.throwToast({ kind: 'error', message: 'Offline.' }))).toBe(id);
  expect(shown()).toEqual([
    ['error', 5999],
    ['info', 1000],
    ['info', 1000],
    ['success', 1000],
  ]);

  // Completes the 5000 milliseconds. The two info toasts remain, because each has its own random
  // id.
  jest.advanceTimersByTime(1);
  store.dispatch(actions.closeToast(id));
  expect(shown()).toEqual([
    ['info', 1000],
    ['info', 1000],
  ]);
});

test('the id of an error toast is the digest of its message, including typographic characters', () => {
  const id = createTestStore().dispatch(
    actions.throwToast({ kind: 'error', message: 'We couldn’t save your changes.' }),
  );
  expect(id).toBe('xFgc+ZxoE3PzNfgBNma43fRiAkTIN58uhsB2bdcQ+Pc=');
});
