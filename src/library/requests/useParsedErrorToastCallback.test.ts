/*
 * Passes errors to the callback from the hook and reads the resulting toasts from the store. The
 * server's text is preferred, and the fallback replaces a missing or non-text message.
 */
import { act } from '@testing-library/react-native';
import { renderAppHook } from 'testing/renderApp';
import { selectToasts } from '@/store/slices/toasts';
import { ResponseError } from './ResponseError';
import { useParsedErrorToastCallback } from './useParsedErrorToastCallback';

test.each([
  ["the server's message", { id: 'limit', message: 'That is too much.' }, 'That is too much.'],
  ['the fallback if the server sent no message', { message: {} }, 'Please try again.'],
  [
    "the fallback if the server's description isn't text",
    { errors: [{ code: 'limit', description: {} }] },
    'Please try again.',
  ],
])('the error toast shows %s', async (_name, body, expected) => {
  const afterToast = jest.fn();
  const { result, store } = await renderAppHook(() => useParsedErrorToastCallback('Please try again.', afterToast));
  const reply = { status: 400, url: '', headers: {}, bodyString: '', json: async () => body };
  // The callback reads the error's message asynchronously before it adds the toast, so its promise
  // has to settle before the store is checked.
  await act(() => result.current(new ResponseError('refused', reply)));
  expect(Object.values(selectToasts(store.getState()))).toMatchObject([{ kind: 'error', message: expected }]);
  expect(afterToast).toHaveBeenCalled();
});

test('a cancelled re-authentication shows no error toast', async () => {
  const { result, store } = await renderAppHook(() => useParsedErrorToastCallback('Please try again.'));
  // An `undefined` error stands for a re-authentication that the member cancelled.
  await act(() => result.current(undefined));
  expect(selectToasts(store.getState())).toEqual({});
});
