/*
 * Checks two helpers for request options: one merges a hook's predefined options with a caller's,
 * the other turns parameters into a query string.
 */
import { paramsToQuery } from './queryText';
import { combineRunProps, type SendOptions } from './sendOptions';

test('combineRunProps calls the callbacks of the first options before those of the second', () => {
  const calls: string[] = [];
  const options = (name: string): SendOptions => ({
    action: { url: name },
    onData: () => calls.push(`${name} data`),
    onError: (_error, setErrorMessage) => {
      // The merged `onError` hands both callbacks a setter that does nothing, so this call never
      // reaches the mock passed in below.
      setErrorMessage('overwritten');
      calls.push(`${name} error`);
    },
  });
  const combined = combineRunProps(() => options('first'), options('second'));
  const setErrorMessage = jest.fn();
  combined.onData?.({});
  combined.onError?.(new Error(), setErrorMessage);
  expect(calls).toEqual(['first data', 'second data', 'first error', 'second error']);
  expect(setErrorMessage).not.toHaveBeenCalled();
  expect(combined).toMatchObject({ action: { url: 'second' }, onSuccess: undefined });
});

test('paramsToQuery encodes parameters like an HTML form', () => {
  // A space becomes `+`, while `é` becomes its two UTF-8 bytes, `%C3%A9`.
  expect(paramsToQuery({ search: "Joe's café & bar", page: 2, is_open: true })).toBe(
    'search=Joe%27s+caf%C3%A9+%26+bar&page=2&is_open=true',
  );
});
