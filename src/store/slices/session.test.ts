import { userActions } from '@/library';
import { actions, reducer, selectSessionId } from './session';

const token = { token_type: 'Bearer', access_token: 'T', secret: 'S', expires_in: 36000, refresh_token: 'R' };
const ada = { id: 'ada' };

// Replies count only for the session in which their request was sent.
test.each([
  ['a token refresh', actions.receive({ ...token, user: ada }), true, 'ada'],
  ['a reply without a user', actions.receive(token), true, 'ada'],
  ['a change of the profile', userActions.upsert({ ...ada, first_name: 'Ada' }), true, 'ada'],
  ['another member', actions.receive({ ...token, user: { id: 'carl' } }), false, 'carl'],
  ['the end of the access token', actions.clearAccessToken(), false, 'ada'],
])('%s: the session goes on is %s', (_name, action, goesOn, userId) => {
  jest.useFakeTimers({ now: 1000 });
  const before = reducer(undefined, actions.receive({ ...token, user: ada }));
  jest.setSystemTime(2000);
  const after = reducer(before, action);
  expect(selectSessionId({ session: after }) === selectSessionId({ session: before })).toBe(goesOn);
  expect(after.user?.id).toBe(userId);
});
