/*
 * Runs `refreshResources` against the practice bank and compares the requests it sends with the
 * files that end up in the store. Each case of the table refreshes the same store twice: the first
 * refresh fills the store, and the second one is checked. The tests after the table cover
 * development builds, which download the files on each refresh, and release builds, which use a
 * storage bucket instead of the local API server.
 */
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore } from 'testing/renderApp';
import { buildConfiguration } from '@/platform/buildConfiguration';
import type { Disturbance } from '../../practice-bank/control/disturbances';
import { refreshResources } from '.';

const bank = setupPracticeBank();

const setDevelopment = (isDevelopment: boolean) => Object.assign(globalThis, { __DEV__: isDevelopment });

// With `__DEV__` true, `mustFetchFtlFiles` returns true for any manifest, so no case could show
// that a download is skipped.
beforeEach(() => {
  setDevelopment(false);
});
afterEach(() => {
  jest.restoreAllMocks();
  // `restoreAllMocks` doesn't undo a plain assignment to a global, so the flag is set back by
  // hand.
  setDevelopment(true);
});

const MANIFEST = 'translations/manifest';
const DEFAULT = 'translations/app/default';
const SPANISH = 'translations/app/es/1';
const SETTINGS = 'translations/fi/es/1';
/**
 * Sorted like the result of `refreshOnce`, because the files are requested in parallel and can
 * reach the bank in any order.
 */
const EVERYTHING = [MANIFEST, DEFAULT, SPANISH, SETTINGS].sort();

const answer = (path: string, body: unknown, status = 200): Disturbance => ({ path, answer: { status, body } });
const manifest = (body: object) => answer(MANIFEST, body);
const enabled = (latest: string) => ({ state: 'enabled', latest });

async function refreshOnce(store = createTestStore()) {
  // The bank's log also contains earlier requests. Their number marks where the requests of this
  // refresh begin.
  const known = (await bank.requests()).length;
  await store.dispatch(refreshResources());
  const requested = (await bank.requests()).slice(known).map(({ path }) => path);
  return { store, requested: requested.sort(), files: store.getState().l10n.resources.ftlFiles };
}

// `requested` is sorted, but `stored` has the order of the keys in the store: `app` locales,
// settings, then the default file that `fetchFtls` appends. In the case with a new manifest, `en`
// is downloaded although it is disabled, `es` is dropped, the draft `fr` settings are downloaded
// because only `app` entries are filtered by state, and `pt` is left out because it has no
// `latest`.
test.each<[string, { before?: Disturbance[]; now?: Disturbance[]; requested: string[]; stored: string[] }]>([
  ['an unchanged manifest downloads no files', { requested: [MANIFEST], stored: ['es', 'es-settings', 'en-default'] }],
  [
    'an unreachable manifest keeps the stored files',
    {
      now: [{ path: MANIFEST, connection: 'refused' }],
      requested: [],
      stored: ['es', 'es-settings', 'en-default'],
    },
  ],
  [
    'an invalid manifest keeps the stored files',
    { now: [manifest({ fi: {} })], requested: [MANIFEST], stored: ['es', 'es-settings', 'en-default'] },
  ],
  [
    'the first available manifest downloads all files',
    { before: [answer(MANIFEST, '', 204)], requested: EVERYTHING, stored: ['es', 'es-settings', 'en-default'] },
  ],
  [
    'a file missing after an earlier error downloads all files again',
    { before: [answer(SPANISH, '', 500)], requested: EVERYTHING, stored: ['es', 'es-settings', 'en-default'] },
  ],
  [
    'a new manifest adds and removes locales',
    {
      now: [
        manifest({
          fi: { fr: { state: 'draft', latest: 'fi/fr/1' } },
          app: {
            en: { state: 'disabled', latest: 'app/en/1' },
            es: { state: 'disabled', latest: 'app/es/1' },
            fr: enabled('app/fr/1'),
            pt: { state: 'enabled' },
          },
          web: { en: enabled('web/en/1') },
        }),
        answer('translations/app/en/1', 'a = A'),
        answer('translations/app/fr/1', 'a = A'),
        answer('translations/fi/fr/1', 'a = A'),
      ],
      requested: [DEFAULT, 'translations/app/en/1', 'translations/app/fr/1', 'translations/fi/fr/1', MANIFEST],
      stored: ['en', 'fr', 'fr-settings', 'en-default'],
    },
  ],
  [
    'a proxy’s HTML page instead of a file removes the locale of the file',
    {
      now: [
        manifest({ app: { es: enabled('app/es/2') }, fi: { es: enabled('fi/es/1') } }),
        answer('translations/app/es/2', '<!doctype html>\nid = 1'),
      ],
      requested: [DEFAULT, 'translations/app/es/2', SETTINGS, MANIFEST],
      stored: ['es-settings', 'en-default'],
    },
  ],
  [
    'an error response for the default file keeps the stored files',
    {
      now: [manifest({ app: {} }), answer(DEFAULT, '', 500)],
      requested: [DEFAULT, MANIFEST],
      stored: ['es', 'es-settings', 'en-default'],
    },
  ],
])('a refresh with %s', async (_name, { before = [], now = [], requested, stored }) => {
  // These answers limit what the first refresh stores. After the 500 for the Spanish file, two
  // files are stored but three are expected, so the second refresh downloads everything although
  // the manifest is unchanged.
  for (const disturbance of before) {
    await bank.disturb(disturbance);
  }
  const { store } = await refreshOnce();
  for (const disturbance of now) {
    await bank.disturb(disturbance);
  }
  // Must use the same store, because the manifest and files in it decide what is downloaded.
  const refreshed = await refreshOnce(store);
  expect(refreshed.requested).toEqual(requested);
  expect(Object.keys(refreshed.files)).toEqual(stored);
});

test('a development build downloads all files on each refresh, but only stores changed ones', async () => {
  setDevelopment(true);
  const { store, files } = await refreshOnce();
  const again = await refreshOnce(store);
  expect(again.requested).toEqual(EVERYTHING);
  // `toBe` compares references: `reuseEqualParts` has to return the stored object if the
  // downloaded files are equal.
  expect(again.files).toBe(files);
});

test('a release build without a bucket name only loads the default texts', async () => {
  // The name doesn't end in `_local`, so the manifest is requested from the bucket. That throws
  // before anything is sent, the manifest stays empty, and only the default file is left to
  // download.
  jest.replaceProperty(buildConfiguration, 'ENV_NAME', 'maple_river_prod');
  const send = jest.spyOn(globalThis, 'fetch');
  expect(Object.keys((await refreshOnce()).files)).toEqual(['en-default']);
  expect(send.mock.calls.join()).not.toContain('https:');
});

test('a release build loads translations from the institution’s bucket, and the default texts from the bank', async () => {
  jest.replaceProperty(buildConfiguration, 'ENV_NAME', 'maple_river_prod');
  Object.assign(buildConfiguration, { IMAGES_BUCKET: 'maple-texts' });
  // Taken before the spy is installed. Otherwise the mock would call itself.
  const send = globalThis.fetch;
  const sent: string[] = [];
  // Sends bucket requests to the bank, which has the same files below `translations/`: `app/es/1`
  // becomes `translations/app/es/1`. The manifest has a different name there. Other addresses have
  // no second part after the split and pass unchanged.
  jest.spyOn(globalThis, 'fetch').mockImplementation((address, options) => {
    const path = String(address).split('https://maple-texts.s3.amazonaws.com/')[1];
    sent.push(...(path ? [path] : []));
    const stored = path === 'translations/locales/manifest.json' ? 'manifest' : path;
    return send(stored ? `${bank.apiUrl}/translations/${stored}` : address, options);
  });
  expect(Object.keys((await refreshOnce()).files)).toEqual(['es', 'es-settings', 'en-default']);
  // The default file is missing here because it is requested from the API, not from the bucket.
  expect(sent).toEqual(['translations/locales/manifest.json', 'app/es/1', 'fi/es/1']);
});
