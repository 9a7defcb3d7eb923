/*
 * Covers the path of a translation: which locales are chosen, how loaded files reach a rendered
 * hook through the store, and how the bundles resolve or replace single texts. The first and last
 * tests call plain functions, while the middle one renders the hook and answers its requests with
 * the practice bank.
 */
import { act } from '@testing-library/react-native';
import * as expoLocalization from 'expo-localization';
import { setupPracticeBank } from 'testing/practiceBank';
import { renderAppHook } from 'testing/renderApp';
import { formatUtils } from '@/library';
import { refreshResources, useFluentLocalization } from '.';
import { negotiateLocales } from './fluentParams';
import { getLocalization } from './localization';

const bank = setupPracticeBank();

// Undoes the spy on `getLocales`, so that a Spanish phone doesn't leak into other tests.
afterEach(() => jest.restoreAllMocks());

const SPANISH_FIRST = ['es', 'es-settings', 'en', 'en-settings'];

test.each([
  ['es-US', 'en', SPANISH_FIRST],
  ['es_US', 'en', SPANISH_FIRST],
  ['es-419', 'en', SPANISH_FIRST],
  ['es-MX-u-mu-celsius', 'en', SPANISH_FIRST],
  ['en-GB', 'es', ['en', 'en-settings', 'es', 'es-settings']],
  ['fr-FR', 'es', ['es', 'es-settings', 'en']],
  ['fr-FR', 'en', ['en', 'en-settings']],
  [undefined, 'en', ['en', 'en-settings']],
])(
  'with the phone’s locale %s and the stored locale %s, texts are looked up in %j',
  (deviceLocale, storedLocale, expected) => {
    // For "es-419" and the stored "en", the requested locales are "es-419", "es" and "en", which
    // is why the Spanish files come before the English ones.
    expect(negotiateLocales(deviceLocale, storedLocale, ['en', 'es', 'en-settings', 'es-settings'])).toEqual(expected);
    expect(negotiateLocales(deviceLocale, storedLocale, [])).toEqual(['en']);
  },
);

test('a Spanish phone displays Spanish texts once they are loaded, and English texts without a translation', async () => {
  const [locale] = expoLocalization.getLocales();
  // The spy must be in place before the hook renders, because the memoised selector doesn't read
  // the phone's locale again on its own.
  jest.spyOn(expoLocalization, 'getLocales').mockReturnValue([{ ...locale, languageTag: 'es-US' }]);
  const { result, store } = await renderAppHook(useFluentLocalization);
  const greet = () => result.current.l10n.getString('heading-welcome', null, 'Welcome!');
  const congratulate = () => result.current.l10n.getString('feed-title-congratulation', { name: 'Ada' }, 'Hurray, Ada');
  expect([greet(), congratulate()]).toEqual(['Welcome!', 'Hurray, Ada']);

  const body = 'heading-welcome = Hi!\nfeed-title-congratulation = Well done, { $name }';
  await bank.disturb({ path: 'translations/app/default', answer: { status: 200, body }, times: 2 });
  await act(() => store.dispatch(refreshResources()));
  // The Spanish greeting wins over the "Hi!" of the default file. The congratulation comes from
  // that default file, as no Spanish text precedes it.
  expect([greet(), congratulate()]).toEqual(['¡Hola!', 'Well done, Ada']);
  expect(formatUtils.longMonthDay('2024-03-05')).toMatch(/marzo/);

  const { l10n } = result.current;
  await act(() => store.dispatch(refreshResources()));
  // The second refresh brings equal texts, so `getLocalization` has to return the same object.
  expect(result.current.l10n).toBe(l10n);
});

test('a text can contain other texts, and an invalid text is replaced by that of the next locale', () => {
  // "broken" never closes its brace and "hint-only" has no text of its own, so both fall through
  // to the next bundle. The first "twice" is invalid, and the second is used because entries with
  // the same ID are parsed together.
  const first = [
    '# The texts of a test',
    'title = { greeting }, this is { -bank }',
    '  .hint = A hint',
    'broken = { $name',
    'hint-only =',
    '  .hint = A hint',
    'twice = { ',
    'twice = The whole one',
    'greeting = { $count ->',
    '  [one] One hello',
    ' *[other] { $count } hellos',
    '}',
    '-bank = Maple River',
    'newer = { $total } in { $count } parts',
    'newest = { NUMBER($total, useGrouping: 0) } parts',
  ].join('\r\n');
  // The underscore in "es_MX" checks that the bundle turns it into a hyphen.
  const l10n = getLocalization([
    ['es_MX', first],
    ['en-default', 'broken = Mended\nhint-only = A text'],
  ]);
  const read = (id: string) => l10n.getString(id, { count: 2 }, 'fallback');
  // Reading "title" also has to load "greeting" and "-bank", which it names in braces. A count of
  // 2 selects the `other` variant.
  expect(read('title')).toBe('2 hellos, this is Maple River');
  // "missing" is read twice, since the second lookup takes the shortcut for remembered IDs.
  // "newer" and "newest" need `$total`, which `read` doesn't provide, so they give the fallback.
  expect(['broken', 'hint-only', 'twice', 'missing', 'missing', 'newer', 'newest'].map(read)).toEqual([
    'Mended',
    'A text',
    'The whole one',
    'fallback',
    'fallback',
    'fallback',
    'fallback',
  ]);
});
