import { paramsToQuery } from './queryText';
import { combineRunProps, type SendOptions } from './sendOptions';

test('the callbacks of two sets of options both run, the first before the second', () => {
  const calls: string[] = [];
  const options = (name: string): SendOptions => ({
    action: { url: name },
    onData: () => calls.push(`${name} data`),
    onError: (_error, setErrorMessage) => {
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

test('a query reads like that of a web form', () => {
  expect(paramsToQuery({ search: "Joe's café & bar", page: 2, is_open: true })).toBe(
    'search=Joe%27s+caf%C3%A9+%26+bar&page=2&is_open=true',
  );
});
