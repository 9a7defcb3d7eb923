/*
 * Checks that card details reach the component that requested them but not the Redux store, and
 * that they are hidden once the component shows another card.
 */
import { act } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { useSensitiveCardInfo } from './hooks';

const bank = setupPracticeBank();

test('card details are not kept in the store, and disappear when another card is shown', async () => {
  const body = { pan: '4000123412344417', expiration_date: '03/29' };
  await bank.disturb({ path: 'cards/card-ada-debit/sensitive_info/', answer: { status: 200, body } });
  const store = createTestStore();
  await signIn(store);
  // The hook's callback reads this variable on each render, so a new value followed by `rerender`
  // acts like a changed prop.
  let cardId = 'card-ada-debit';
  const { result, rerender } = await renderAppHook(() => useSensitiveCardInfo(cardId), store);
  expect(result.current.data).toEqual({});
  await act(async () => {
    await result.current.send();
  });
  expect(result.current.data).toEqual(body);
  expect(JSON.stringify(store.getState())).not.toContain(body.pan);
  cardId = 'card-ada-travel';
  await rerender({});
  expect(result.current.data).toEqual({});
});
