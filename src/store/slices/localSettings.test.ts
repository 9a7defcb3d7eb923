/*
 * Checks both waiting periods at their exact end, with a fake clock that also supplies the time
 * stored by the actions. The clock must therefore be set before `dismiss` is called.
 */
import { actions, reducer, selectBiometricsPromptAvailable, selectRDCTermsNotAccepted } from './localSettings';

const HOUR_MS = 3600 * 1000;
const DAY_MS = 24 * HOUR_MS;

test.each([
  ['biometrics prompt', actions.dismissBiometricsPrompt, selectBiometricsPromptAvailable, 31 * DAY_MS],
  ['agreement for check deposits', actions.acceptRDCTerms, selectRDCTermsNotAccepted, 14 * DAY_MS],
])('the %s appears again after the full waiting period', (_name, dismiss, isShown, quietMs) => {
  const dismissedAt = new Date('2026-06-01T12:00:00Z').getTime();
  jest.useFakeTimers({ now: dismissedAt });
  expect(isShown({ localSettings: reducer(undefined, { type: '' }) })).toBe(true);
  const localSettings = reducer(undefined, dismiss());
  // One hour short of the period, the last day or week isn't complete and must not count.
  jest.setSystemTime(dismissedAt + quietMs - HOUR_MS);
  expect(isShown({ localSettings })).toBe(false);
  jest.setSystemTime(dismissedAt + quietMs);
  expect(isShown({ localSettings })).toBe(true);
});
