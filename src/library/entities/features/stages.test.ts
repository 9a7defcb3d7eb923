import { createTestStore, renderAppHook } from 'testing/renderApp';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { userActions } from '../user/slice';
import { useFeature } from './hooks';
import { FEATURE_STATUS, GA_FEATURES, isFeatureFlag } from './stages';

const WIP_FEATURE = 'mobile_transfers_redesign';

test.each<[string, name: string, fromServer: unknown, showsUnfinished: string, expected: boolean]>([
  ['generally available, not mentioned', 'mobile_ach_payments', undefined, '', true],
  ['generally available, switched off', 'mobile_ach_payments', false, '', false],
  ['beta, not mentioned', 'mobile_card_controls', undefined, '', false],
  ['beta, switched on', 'mobile_card_controls', true, '', true],
  ['beta, with a text', 'mobile_card_controls', 'yes', '', false],
  ['unfinished, in a build for members', WIP_FEATURE, true, '', false],
  ['unfinished, in a build that shows it', WIP_FEATURE, true, 'true', true],
  ['unfinished and not mentioned there', WIP_FEATURE, undefined, 'true', false],
  ['without a stage, not mentioned', 'bill_pay', undefined, '', true],
])('%s', async (_name, feature, fromServer, showsUnfinished, expected) => {
  const configuration = jest.replaceProperty(buildConfiguration, 'SHOW_WIP_FEATURES', showsUnfinished);
  const store = createTestStore();
  store.dispatch(
    userActions.upsert({ id: 'ada', features: fromServer === undefined ? {} : { [feature]: fromServer } }),
  );
  const { result, rerender } = await renderAppHook(useFeature, store);
  expect(result.current.isMobileEnabled(feature)).toBe(expected);
  const first = result.current;
  await rerender({});
  expect(result.current).toBe(first);
  configuration.restore();
});

test('a flag is one that has a stage', () => {
  expect([42, 'ach', 'toString', 'direct_deposit'].map(isFeatureFlag)).toEqual([false, false, false, true]);
  expect(Object.keys(GA_FEATURES)).toHaveLength(12);
  expect(Object.keys(FEATURE_STATUS)).toHaveLength(34);
});
