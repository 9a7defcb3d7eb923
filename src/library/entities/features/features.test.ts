/*
 * Checks how feature flags are combined and queried, which menu items they leave visible, and how
 * permission grants are evaluated. The feature and menu tests fill a real store through
 * `storeWith` and read it with selectors, while the tests of `featureEnabled` and `hasPermission`
 * pass plain values. Every case creates its own store or values, so the tests don't depend on
 * their order.
 */
import { createTestStore } from 'testing/renderApp';
import { GA_FEATURES } from '@/library';
import { actions as institutionActions } from '../institution/slice';
import { userActions } from '../user/slice';
import { readUser } from '../user/user';
import { hasBusinessPermission, hasPermission } from './businessPermissions';
import { type FeatureQuery, type Features, featureEnabled } from './features';
import { selectFeatureEquals, selectFeatures, selectNestedMenuWithName, selectTopMenu } from './selectors';
import { endToEndTestActions } from './slice';

/**
 * Creates a store with up to three layers of features: institution, user and test overrides. An
 * undefined layer is still dispatched, as a record whose `features` are undefined, which differs
 * from an empty map.
 */
function storeWith(institution: Features | undefined, user?: Features, forced: Features = {}) {
  const store = createTestStore();
  store.dispatch(institutionActions.upsert({ features: institution }));
  store.dispatch(userActions.upsert({ id: 'ada', features: user }));
  store.dispatch(endToEndTestActions.setFeatures(forced));
  return store;
}

// Each row holds a name, the arguments of `storeWith` and the features expected on top of the
// defaults. In the row with `zelle`, `ach` is missing from the expectation because the user's map
// replaces the institution's as a whole and isn't merged with it.
test.each<[string, Parameters<typeof storeWith>, Features]>([
  ['the default features apply if the server sends none', [undefined], {}],
  [
    'the features of the institution override the defaults',
    [{ ach: true, mobile_ach_payments: false }],
    { ach: true, mobile_ach_payments: false },
  ],
  ['the features of the user replace those of the institution', [{ ach: true }, { zelle: 'jha' }], { zelle: 'jha' }],
  ['an empty feature map of the user replaces that of the institution', [{ ach: true }, {}], {}],
  [
    'the overrides of an end-to-end test take precedence over the server',
    [{ ach: true }, undefined, { ach: false }],
    { ach: false },
  ],
])('%s', (_name, layers, expected) => {
  // The expected features are spread last, so a row can state a value that differs from a default,
  // as `mobile_ach_payments: false` does.
  expect(selectFeatures(storeWith(...layers).getState())).toEqual({ ...GA_FEATURES, ...expected });
});

test.each<[string, FeatureQuery, boolean]>([
  ['"or" is met if one of two features is enabled', { or: ['off', 'on'] }, true],
  ['a feature with a string value counts as enabled', { or: 'zelle' }, true],
  ['an undefined feature is disabled', { or: 'unheard' }, false],
  ['"and" is not met if one of two features is disabled', { and: ['on', 'off'] }, false],
  ['"not" is not met if the feature is enabled', { or: 'on', not: 'zelle' }, false],
])('%s', (_name, query, expected) => {
  // All rows share these features: one enabled, one disabled and one with a string value.
  // `unheard` is left out on purpose to stand for an undefined feature.
  expect(featureEnabled({ on: true, off: false, zelle: 'jha' }, query)).toBe(expected);
});

test('a feature with a string value does not equal true', () => {
  const state = storeWith({ zelle: 'jha' }).getState();
  // The value itself is compared here, not whether the feature counts as enabled, so "jha" equals
  // only "jha".
  expect(selectFeatureEquals(state, 'zelle', 'jha')).toBe(true);
  expect(selectFeatureEquals(state, 'zelle', true)).toBe(false);
});

test('menus contain only enabled items', () => {
  const menu = { Wires: { feature_flag: 'wires' }, Transfers: {}, Feed: null };
  // The store turns on `ach` but not `cards` or `wires`. Chat stays because one of its two flags
  // is enabled, Pay stays because it has no flag, and Cards is dropped.
  const top_menu = { Chat: { feature_flag: ['chat', 'ach'] }, Pay: { menu }, Cards: { feature_flag: 'cards' } };
  const state = storeWith({ ach: true, top_menu }).getState();
  expect(selectTopMenu(state).map(({ name }) => name)).toEqual(['Chat', 'Pay']);
  // Wires is dropped from the nested menu. Transfers has no flag and Feed has no properties at
  // all, and both stay, with null passed on as `itemProps` for Feed.
  expect(selectNestedMenuWithName(state)).toEqual({
    menuName: 'Pay',
    nestedMenu: [
      { name: 'Transfers', itemProps: {} },
      { name: 'Feed', itemProps: null },
    ],
  });
  // Without a `top_menu` the selector gives an empty list, so callers can map over it directly.
  expect(selectTopMenu(storeWith({}).getState())).toEqual([]);
});

const RECIPIENT = 'merlow.Recipient';

// Each row lists grants in the order in which they are searched, and a grant without a third
// element applies to every object. In the row with two matching grants, `['*', 'read']` is found
// first and doesn't include writing, so the later write grant is never considered.
test.each<[string, [model: string, operation: 'read' | 'write' | '*', uuid?: string][], boolean]>([
  ['denied without any grant', [], false],
  ['allowed by a grant for everything', [['*', '*']], true],
  [
    'denied by the first matching grant, although a later one allows it',
    [
      ['*', 'read'],
      [RECIPIENT, 'write'],
    ],
    false,
  ],
  [
    'allowed, because a grant for another model is ignored',
    [
      ['merlow.Account', 'read'],
      [RECIPIENT, 'write'],
    ],
    true,
  ],
  ['denied by a grant for another recipient only', [[RECIPIENT, 'write', 'r2']], false],
])('changing a recipient is %s', (_name, grants, expected) => {
  const given = grants.map(([model_str, operation, uuid = '*']) => ({ model_str, operation, uuid }));
  // The question is about the single recipient `r1`, so a grant for `r2` doesn't match, while one
  // for "*" does.
  const asked = { model_str: RECIPIENT, operation: 'write', uuid: 'r1' } as const;
  expect(hasPermission(given, asked)).toBe(expected);
});

test('a write permission includes reading, and only business users need permissions', () => {
  const write = { model_str: RECIPIENT, operation: 'write', uuid: '*' } as const;
  expect(hasPermission([write], { ...write, operation: 'read' })).toBe(true);
  const store = createTestStore();
  // No user has been stored yet, and the permission is granted without any grant.
  expect(hasBusinessPermission(store.getState(), write)).toBe(true);
  // A null `org_role` still leaves the user unrestricted, even though `org_uuid` is set.
  store.dispatch(userActions.upsert(readUser({ id: 'ada', org_uuid: 'birch', org_role: null })));
  expect(hasBusinessPermission(store.getState(), write)).toBe(true);
  // With a role the user counts as a business user. No grants were given, so the same permission
  // is now denied.
  store.dispatch(userActions.upsert(readUser({ id: 'vera', org_uuid: 'birch', org_role: { name: 'Viewer' } })));
  expect(hasBusinessPermission(store.getState(), write)).toBe(false);
});
