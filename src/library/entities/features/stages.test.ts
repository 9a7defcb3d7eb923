/*
 * Checks how a feature's release stage, its value from the server and the build setting together
 * decide whether it is enabled. Each table row puts the server's value into the user record of a
 * new store and reads the result through the hook, so the selectors and the memoization take part
 * too. A second test covers the lookup of flag names and the size of the stage tables.
 */
import { createTestStore, renderAppHook } from 'testing/renderApp';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { userActions } from '../user/slice';
import { useFeature } from './hooks';
import { FEATURE_STATUS, GA_FEATURES, isFeatureFlag } from './stages';

/**
 * The rows that use this name rely on its stage being 'WIP'.
 */
const WIP_FEATURE = 'mobile_transfers_redesign';

test.each<[string, name: string, fromServer: unknown, showsUnfinished: string, expected: boolean]>([
  ['a generally available feature is enabled by default', 'mobile_ach_payments', undefined, '', true],
  ['a generally available feature can be disabled by the server', 'mobile_ach_payments', false, '', false],
  ['a beta feature is disabled by default', 'mobile_card_controls', undefined, '', false],
  ['a beta feature can be enabled by the server', 'mobile_card_controls', true, '', true],
  ['a beta feature with a string value is disabled', 'mobile_card_controls', 'yes', '', false],
  ['an unfinished feature is disabled in a build for members', WIP_FEATURE, true, '', false],
  ['an unfinished feature can be enabled in a development build', WIP_FEATURE, true, 'true', true],
  ['an unfinished feature is disabled by default in a development build', WIP_FEATURE, undefined, 'true', false],
  ['a feature without a release stage is enabled by default', 'bill_pay', undefined, '', true],
])('%s', async (_name, feature, fromServer, showsUnfinished, expected) => {
  // The setting is read at each check, so replacing the property works without loading the module
  // again.
  const configuration = jest.replaceProperty(buildConfiguration, 'SHOW_WIP_FEATURES', showsUnfinished);
  const store = createTestStore();
  // For undefined, the key is left out, as if the server didn't mention the feature.
  store.dispatch(
    userActions.upsert({ id: 'ada', features: fromServer === undefined ? {} : { [feature]: fromServer } }),
  );
  const { result, rerender } = await renderAppHook(useFeature, store);
  expect(result.current.isMobileEnabled(feature)).toBe(expected);
  // Rendering again without a store change has to return the very same object.
  const first = result.current;
  await rerender({});
  expect(result.current).toBe(first);
  configuration.restore();
});

test('isFeatureFlag is true only for features with a release stage', () => {
  // 'toString' is inherited by objects, so a lookup with `in` would wrongly accept it.
  expect([42, 'ach', 'toString', 'direct_deposit'].map(isFeatureFlag)).toEqual([false, false, false, true]);
  // Adding a feature or changing its stage can require new counts here.
  expect(Object.keys(GA_FEATURES)).toHaveLength(12);
  expect(Object.keys(FEATURE_STATUS)).toHaveLength(34);
});
