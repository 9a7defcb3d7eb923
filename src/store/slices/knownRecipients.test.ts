import { createTestStore } from 'testing/renderApp';
import { entities } from '@/library';
import { actions } from './knownRecipients';
import { actions as sessionActions } from './session';

const { updateOne } = entities.recipients.actions;
const describeMill = (account_number: string) => ({ id: 'mill', ach_destination: { account_number } });

test.each([
  ['an account that they enter replaces the one they know', updateOne(describeMill('2')), '2'],
  ['an account that the bank returns with a profile does not', updateOne({ ...describeMill('2'), name: 'Mill' }), '1'],
  ['the end of the session clears it', sessionActions.setStatus('inactive'), undefined],
])('what a member knows of a recipient: %s', (_name, action, account) => {
  const store = createTestStore();
  store.dispatch(actions.set({ id: 'mill', recipient: describeMill('1') }));
  store.dispatch(action);
  expect(store.getState().knownRecipients.mill?.ach_destination?.account_number).toBe(account);
});
