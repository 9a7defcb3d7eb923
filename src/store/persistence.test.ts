/*
 * Checks the conversion of single slices to stored text and back, without a store: broken records
 * are dropped, secrets and unlisted fields stay out of the text, and a pending MFA activation
 * survives the round trip.
 */
import { fromStoredText, toStoredText } from './persistence';

test.each([
  ['institution', { data: { name: 'Maple River', long_name: {} } }, { data: { name: 'Maple River' } }],
  ['accounts', { byId: { one: { id: 'one' }, two: { id: null } } }, { byId: { one: { id: 'one' } } }],
  ['session', { user: { id: 'ada', addresses: {} } }, { user: { id: 'ada' } }],
  ['session', { user: { id: {} } }, { user: null }],
  ['userProfiles', { ada: { user: { id: 'ada', org_name: {} } }, carl: null }, { ada: { user: { id: 'ada' } } }],
] as const)('an invalid record in the persisted %s is not restored', (slice, stored, expected) => {
  const state = fromStoredText(slice, JSON.stringify(stored)) as Record<string, unknown>;
  // The merge adds the slice's other initial fields, so the loop compares just the expected ones.
  for (const [name, value] of Object.entries(expected)) {
    expect(state[name]).toStrictEqual(value);
  }
});

test.each([
  ['the access token', 'session', { tokens: { access: { value: 'A' }, refresh: { value: 'R' } } }],
  ['a field that is not listed for persistence', 'orgUsers', { byId: { R: {} }, draft: 'A' }],
] as const)('%s is not persisted', (_name, slice, state) => {
  // Within each state, `A` marks what must not be written and `R` what must still be there.
  expect(toStoredText(slice, state)).toMatch(/^[^A]*"R"[^A]*$/);
});

test('a new phone that waits for its confirmation code is restored after a restart', () => {
  const state = { devices: [], activatingDevice: { id: 'requested', seed: { at: 1 }, phone: '8025550199' } };
  expect(fromStoredText('mfa', toStoredText('mfa', state))).toEqual(state);
});
