/*
 * Opens an action sheet in a signed-in session, ends the session, and counts how often the native
 * sheet is dismissed.
 */
import { act } from '@testing-library/react-native';
import { ActionSheetIOS } from 'react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { lock } from '@/store/thunks/session';
import { useActionSheet } from './ActionSheets';

setupPracticeBank();

test.each([
  ['closes an open action sheet', () => {}, 1],
  ['doesn’t close an action sheet in which an option was selected', (choose: (choice: number) => void) => choose(0), 0],
])('the end of a session %s', async (_state, answer, closed) => {
  // The second row answers as soon as the sheet is shown, which marks it as closed before the
  // session ends.
  jest.spyOn(ActionSheetIOS, 'showActionSheetWithOptions').mockImplementation((_options, choose) => answer(choose));
  const dismiss = jest.spyOn(ActionSheetIOS, 'dismissActionSheet').mockReset().mockImplementation();
  const store = createTestStore();
  await signIn(store);
  const { result } = await renderAppHook(useActionSheet, store);
  result.current.showActionSheetWithOptions({ options: ['Copy', 'Cancel'] }, () => {});
  expect(dismiss).not.toHaveBeenCalled();
  // Locking runs the cleanup in `ActionSheets`, which dismisses a sheet only if it is still marked
  // as open.
  await act(async () => store.dispatch(lock()));
  expect(dismiss).toHaveBeenCalledTimes(closed);
});
