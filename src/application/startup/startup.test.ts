import { buildConfiguration } from '@/platform/buildConfiguration';
import { installLocaleData } from '@/platform/localeData';
import { assertNoSampleChecksInRelease } from './assertNoSampleChecksInRelease';
import { ignoreSpecificMessages, installLogFilter } from './logFilter';
import { parseEnvironmentName } from './startCrashReporting';

test.each([
  ['sample_credit_union_uat', 'sample_credit_union', 'uat'],
  ['demo_PROD', 'demo', 'production'],
  ['demo_staging', 'demo', 'unknown'],
  ['demo_local', 'demo', 'local'],
  ['prod', '', 'production'],
])('ENV_NAME %s is tenant "%s" in environment "%s"', (name, tenant, environment) => {
  expect(parseEnvironmentName(name)).toEqual({ tenant, environment });
});

test('the console loses the known noise and nothing else', () => {
  const output = jest.fn();
  const warn = ignoreSpecificMessages.bind(null, [/known noise/], output);
  warn('there is known noise in here', 1);
  warn('a new fault', { detail: 1 });
  warn(new Error('known noise'));
  expect(output.mock.calls).toEqual([['a new fault', { detail: 1 }], [new Error('known noise')]]);
});

test('a script runtime without plural rules gets them when they are first needed, for every language', () => {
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

test('a released phone build prints nothing', () => {
  const print = jest.spyOn(console, 'warn').mockImplementation();
  Object.assign(globalThis, { __DEV__: false });
  installLogFilter();
  Object.assign(globalThis, { __DEV__: true });
  console.warn('Exception while handling error', { message: 'Your balance is $5,210.33.' });
  expect(print).not.toHaveBeenCalled();
  jest.restoreAllMocks();
});

test('a released build never starts with drawings in place of checks', () => {
  Object.assign(buildConfiguration, { SKIP_MISNAP: 'true' });
  expect(assertNoSampleChecksInRelease).not.toThrow();
  Object.assign(globalThis, { __DEV__: false });
  expect(assertNoSampleChecksInRelease).toThrow('SKIP_MISNAP');
  Object.assign(globalThis, { __DEV__: true });
  Object.assign(buildConfiguration, { SKIP_MISNAP: undefined });
});
