/*
 * Checks which actions change the session id. Each case signs in the same member at time 1000,
 * moves the fake clock to 2000, applies one action and compares the ids before and after.
 */
import { userActions } from '@/library';
import { actions, reducer, selectSessionId } from './session';

const token = { token_type: 'Bearer', access_token: 'T', secret: 'S', expires_in: 36000, refresh_token: 'R' };
const ada = { id: 'ada' };

// Responses are dropped if the session id has changed since the request was sent.
test.each([
  ['stays the same after a token refresh', actions.receive({ ...token, user: ada }), true, 'ada'],
  ['stays the same after a response without a user', actions.receive(token), true, 'ada'],
  ['stays the same after a profile change', userActions.upsert({ ...ada, first_name: 'Ada' }), true, 'ada'],
  ['changes if another member signs in', actions.receive({ ...token, user: { id: 'carl' } }), false, 'carl'],
  ['changes if the access token is cleared', actions.clearAccessToken(), false, 'ada'],
])('the session id %s', (_name, action, goesOn, userId) => {
  jest.useFakeTimers({ now: 1000 });
  const before = reducer(undefined, actions.receive({ ...token, user: ada }));
  // The later time exposes an unwanted restart of the session, which a constant clock would hide
  // for the same member.
  jest.setSystemTime(2000);
  const after = reducer(before, action);
  expect(selectSessionId({ session: after }) === selectSessionId({ session: before })).toBe(goesOn);
  expect(after.user?.id).toBe(userId);
});
