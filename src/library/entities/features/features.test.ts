import { createTestStore } from 'testing/renderApp';
import { GA_FEATURES } from '@/library';
import { actions as institutionActions } from '../institution/slice';
import { userActions } from '../user/slice';
import { readUser } from '../user/user';
import { hasBusinessPermission, hasPermission } from './businessPermissions';
import { type FeatureQuery, type Features, featureEnabled } from './features';
import { selectFeatureEquals, selectFeatures, selectNestedMenuWithName, selectTopMenu } from './selectors';
import { endToEndTestActions } from './slice';

function storeWith(institution: Features | undefined, user?: Features, forced: Features = {}) {
  const store = createTestStore();
  store.dispatch(institutionActions.upsert({ features: institution }));
  store.dispatch(userActions.upsert({ id: 'ada', features: user }));
  store.dispatch(endToEndTestActions.setFeatures(forced));
  return store;
}

test.each<[string, Parameters<typeof storeWith>, Features]>([
  ['nothing from the server leaves the build’s own', [undefined], {}],
  [
    'the institution’s map is laid over them',
    [{ ach: true, mobile_ach_payments: false }],
    { ach: true, mobile_ach_payments: false },
  ],
  ['a user’s map replaces the institution’s', [{ ach: true }, { zelle: 'jha' }], { zelle: 'jha' }],
  ['even an empty one', [{ ach: true }, {}], {}],
  ['a test run has the last word', [{ ach: true }, undefined, { ach: false }], { ach: false }],
])('%s', (_name, layers, expected) => {
  expect(selectFeatures(storeWith(...layers).getState())).toEqual({ ...GA_FEATURES, ...expected });
});

test.each<[string, FeatureQuery, boolean]>([
  ['one of two is enough', { or: ['off', 'on'] }, true],
  ['a provider’s name counts as on', { or: 'zelle' }, true],
  ['one that nobody mentions is off', { or: 'unheard' }, false],
  ['all must be on', { and: ['on', 'off'] }, false],
  ['none may be on', { or: 'on', not: 'zelle' }, false],
])('%s', (_name, query, expected) => {
  expect(featureEnabled({ on: true, off: false, zelle: 'jha' }, query)).toBe(expected);
});

test('a choice is compared as it is', () => {
  const state = storeWith({ zelle: 'jha' }).getState();
  expect(selectFeatureEquals(state, 'zelle', 'jha')).toBe(true);
  expect(selectFeatureEquals(state, 'zelle', true)).toBe(false);
});

test('menus show what is switched on', () => {
  const menu = { Wires: { feature_flag: 'wires' }, Transfers: {}, Feed: null };
  const top_menu = { Chat: { feature_flag: ['chat', 'ach'] }, Pay: { menu }, Cards: { feature_flag: 'cards' } };
  const state = storeWith({ ach: true, top_menu }).getState();
  expect(selectTopMenu(state).map(({ name }) => name)).toEqual(['Chat', 'Pay']);
  expect(selectNestedMenuWithName(state)).toEqual({
    menuName: 'Pay',
    nestedMenu: [
      { name: 'Transfers', itemProps: {} },
      { name: 'Feed', itemProps: null },
    ],
  });
  expect(selectTopMenu(storeWith({}).getState())).toEqual([]);
});

const RECIPIENT = 'merlow.Recipient';

test.each<[string, [model: string, operation: 'read' | 'write' | '*', uuid?: string][], boolean]>([
  ['no grant refuses', [], false],
  ['a grant for everything allows', [['*', '*']], true],
  [
    'the first that fits decides, though a later one allows more',
    [
      ['*', 'read'],
      [RECIPIENT, 'write'],
    ],
    false,
  ],
  [
    'one for another kind is passed over',
    [
      ['merlow.Account', 'read'],
      [RECIPIENT, 'write'],
    ],
    true,
  ],
  ['one for another object is passed over', [[RECIPIENT, 'write', 'r2']], false],
])('writing a recipient: %s', (_name, grants, expected) => {
  const given = grants.map(([model_str, operation, uuid = '*']) => ({ model_str, operation, uuid }));
  const asked = { model_str: RECIPIENT, operation: 'write', uuid: 'r1' } as const;
  expect(hasPermission(given, asked)).toBe(expected);
});

test('whoever may write may read, and only business users need a permission', () => {
  const write = { model_str: RECIPIENT, operation: 'write', uuid: '*' } as const;
  expect(hasPermission([write], { ...write, operation: 'read' })).toBe(true);
  const store = createTestStore();
  expect(hasBusinessPermission(store.getState(), write)).toBe(true);
  store.dispatch(userActions.upsert(readUser({ id: 'ada', org_uuid: 'birch', org_role: null })));
  expect(hasBusinessPermission(store.getState(), write)).toBe(true);
  store.dispatch(userActions.upsert(readUser({ id: 'vera', org_uuid: 'birch', org_role: { name: 'Viewer' } })));
  expect(hasBusinessPermission(store.getState(), write)).toBe(false);
});
