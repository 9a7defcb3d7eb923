import { act } from '@testing-library/react-native';
import { renderAppHook } from 'testing/renderApp';
import { selectToasts } from '@/store/slices/toasts';
import { ResponseError } from './ResponseError';
import { useParsedErrorToastCallback } from './useParsedErrorToastCallback';

test.each([
  ['what the server said', { id: 'limit', message: 'That is too much.' }, 'That is too much.'],
  ['the fallback when it said nothing', { message: {} }, 'Please try again.'],
  ['the fallback when it said no text', { errors: [{ code: 'limit', description: {} }] }, 'Please try again.'],
])('a failure shows %s', async (_name, body, expected) => {
  const afterToast = jest.fn();
  const { result, store } = await renderAppHook(() => useParsedErrorToastCallback('Please try again.', afterToast));
  const reply = { status: 400, url: '', headers: {}, bodyString: '', json: async () => body };
  await act(() => result.current(new ResponseError('refused', reply)));
  expect(Object.values(selectToasts(store.getState()))).toMatchObject([{ kind: 'error', message: expected }]);
  expect(afterToast).toHaveBeenCalled();
});

test('whoever closed the question who they are is told of no trouble', async () => {
  const { result, store } = await renderAppHook(() => useParsedErrorToastCallback('Please try again.'));
  await act(() => result.current(undefined));
  expect(selectToasts(store.getState())).toEqual({});
});
