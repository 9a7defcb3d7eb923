/*
 * Checks when the recipient's account that a member has seen changes in the store. Each case first
 * stores account 1 as seen, then dispatches one action to the full test store, so the reactions to
 * actions of other slices are covered too.
 */
import { createTestStore } from 'testing/renderApp';
import { entities } from '@/library';
import { actions } from './knownRecipients';
import { actions as sessionActions } from './session';

const { updateOne } = entities.recipients.actions;
const describeMill = (account_number: string) => ({ id: 'mill', ach_destination: { account_number } });

test.each([
  ['is replaced when the member enters another one', updateOne(describeMill('2')), '2'],
  [
    'is kept when the bank returns another one with the profile',
    updateOne({ ...describeMill('2'), name: 'Mill' }),
    '1',
  ],
  ['is deleted when the session ends', sessionActions.setStatus('inactive'), undefined],
])('the recipient’s account that a member has seen %s', (_name, action, account) => {
  const store = createTestStore();
  store.dispatch(actions.set({ id: 'mill', recipient: describeMill('1') }));
  store.dispatch(action);
  // Without an expected account, `account &&` yields undefined, which requires the entry to be
  // gone.
  expect(store.getState().knownRecipients.mill).toEqual(account && expect.objectContaining(describeMill(account)));
});
