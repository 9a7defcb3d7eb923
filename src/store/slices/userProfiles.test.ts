/*
 * Tests how the user profiles reducer saves and deactivates profiles, and how the selector names
 * and sorts them for the profile switcher. Sessions pass through `actions.update`, so its
 * `prepare` step is covered as well.
 */
import { actions, reducer, selectInteractiveProfiles } from './userProfiles';

const refresh = { type: 'Bearer', value: 'R' };
const createSession = (user: Parameters<typeof actions.update>[0]['user'], token = refresh) => ({
  user,
  tokens: { refresh: token },
  activatedBiometric: true,
});

test('the profile switcher lists the active profile first, and the others by display name', () => {
  // These users cover the sources of a display name: full name, organization name before first
  // name, and masked username. A null username leaves only the asterisks.
  const users = [
    { id: '1', username: 'zoe', first_name: 'Zoe', last_name: 'Young' },
    { id: '2', username: 'testuser1', first_name: '', last_name: '' },
    { id: '3', username: 'johnsmith' },
    { id: '4', username: 'acme', first_name: 'Ada', org_name: 'MAPLE BAKERY' },
    { id: '5', username: 'gone' },
    JSON.parse('{ "id": "6", "username": null, "first_name": null, "last_name": null }'),
  ];
  const saved = users.reduce(
    (state, user) => reducer(state, actions.update(createSession(user))),
    reducer(undefined, { type: '' }),
  );
  const userProfiles = reducer(saved, actions.deactivate('5'));
  // Zoe would come last by name, so her first place shows that the active profile takes
  // precedence.
  const profiles = selectInteractiveProfiles({ userProfiles, session: { user: { id: '1' } } });
  expect(profiles.map(({ displayName, active }) => [displayName, active])).toEqual([
    ['Zoe Young', true],
    ['*******', false],
    ['john*******', false],
    ['Maple Bakery', false],
    ['testu*******', false],
  ]);
  expect(userProfiles['5']).toEqual({ activatedBiometric: true });
});

// An unusable token falls back to the saved one. Neither an unknown nor a deactivated profile has
// one, so nothing is written.
test.each([
  ['no user', createSession(null)],
  ['a refresh token without a type', createSession({ id: '1' }, { type: '', value: 'R' })],
  ['an empty refresh token', createSession({ id: '1' }, { type: 'Bearer', value: '' })],
])('a session with %s creates no profile, and does not restore a deactivated one', (_name, session) => {
  expect(reducer(undefined, actions.update(session))).toEqual({});
  // The value differs from the session's `true`, so even a partial update would be noticed.
  const deactivated = { '1': { activatedBiometric: false } };
  expect(reducer(deactivated, actions.update(session))).toEqual(deactivated);
});
