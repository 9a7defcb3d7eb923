/*
 * Checks the start-up helpers one at a time: parsing the environment name, filtering log messages,
 * adding locale data, and the check that stops a release build. Several tests change `__DEV__`,
 * `Intl`, `console` or the build configuration, which the whole file shares, so they end by
 * putting values back for the tests that follow.
 */
import { buildConfiguration } from '@/platform/buildConfiguration';
import { installLocaleData } from '@/platform/localeData';
import { assertNoSampleChecksInRelease } from './assertNoSampleChecksInRelease';
import { ignoreSpecificMessages, installLogFilter } from './logFilter';
import { parseEnvironmentName } from './startCrashReporting';

// The part after the last underscore selects the environment, so `sample_credit_union_uat` keeps
// `sample_credit_union` as its tenant. The suffix `staging` gives `unknown`, and a name without an
// underscore has an empty tenant.
test.each([
  ['sample_credit_union_uat', 'sample_credit_union', 'uat'],
  ['demo_PROD', 'demo', 'production'],
  ['demo_staging', 'demo', 'unknown'],
  ['demo_local', 'demo', 'local'],
  ['prod', '', 'production'],
])('ENV_NAME %s is tenant "%s" in environment "%s"', (name, tenant, environment) => {
  expect(parseEnvironmentName(name)).toEqual({ tenant, environment });
});

test('the log filter only removes messages that match a pattern', () => {
  const output = jest.fn();
  const warn = ignoreSpecificMessages.bind(null, [/known noise/], output);
  warn('there is known noise in here', 1);
  warn('a new fault', { detail: 1 });
  // This passes through although its text matches, because the patterns are not applied to `Error`
  // objects.
  warn(new Error('known noise'));
  expect(output.mock.calls).toEqual([['a new fault', { detail: 1 }], [new Error('known noise')]]);
});

test('`Intl.PluralRules` is added for every language if the JavaScript engine lacks it', () => {
  const originals = ['PluralRules', 'Locale'].map((name) => [name, Reflect.get(Intl, name)] as const);
  for (const [name] of originals) {
    Reflect.deleteProperty(Intl, name);
  }
  installLocaleData();
  const locales = ['en', 'es', 'es-MX', 'fr'];
  expect(locales.map((locale) => new Intl.PluralRules(locale).select(1))).toEqual(locales.map(() => 'one'));
  for (const [name, value] of originals) {
    expect(Reflect.get(Intl, name)).not.toBe(value);
    Object.defineProperty(Intl, name, { configurable: true, writable: true, value });
  }
});

test('a release build writes nothing to the console', () => {
  const print = jest.spyOn(console, 'warn').mockImplementation();
  Object.assign(globalThis, { __DEV__: false });
  installLogFilter();
  // Set back before the warning below, so the test also requires that the filter decides at
  // installation whether to print.
  Object.assign(globalThis, { __DEV__: true });
  console.warn('Exception while handling error', { message: 'Your balance is $5,210.33.' });
  expect(print).not.toHaveBeenCalled();
  jest.restoreAllMocks();
});

test("a release build with sample images for checks doesn't start", () => {
  Object.assign(buildConfiguration, { SKIP_MISNAP: 'true' });
  expect(assertNoSampleChecksInRelease).not.toThrow();
  Object.assign(globalThis, { __DEV__: false });
  expect(assertNoSampleChecksInRelease).toThrow('SKIP_MISNAP');
  Object.assign(globalThis, { __DEV__: true });
  Object.assign(buildConfiguration, { SKIP_MISNAP: undefined });
});
