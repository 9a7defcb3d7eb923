/*
 * Checks which tenant files `readTenant` accepts for each stage. Each call of `readWith` writes a
 * small project to a new temporary folder and reads it back, so the real parser and file checks
 * run and no case sees the files of another. The cases start from complete settings and change a
 * few of them.
 */
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { getBuildConfiguration, readTenant } from './readTenant';

/**
 * The colours carry their own double quotes into the file, because an unquoted # starts a comment
 * in an env file.
 */
const COMPLETE = {
  API_URL: 'https://bank.example/api/v1',
  CLIENT_ID: 'quelm',
  APP_NAME: 'Harbor',
  PRIMARY_COLOR: '"#FFC72C"',
  SECONDARY_COLOR: '"#12405A"',
  TERTIARY_COLOR: '"#F0A43C"',
  APP_ICON: 'icon.png',
  SPLASH_SCREEN_LOGO_URI: 'logo.png',
  BUNDLE_ID: 'example.harbor',
  PLAY_STORE_ID: 'example.harbor',
  CRASH_REPORT_ENDPOINT: 'https://key@reports.example/1',
  IMAGES_BUCKET: '',
};

function readWith(changed: Record<string, string>, stage = 'prod') {
  const root = mkdtempSync(join(tmpdir(), 'tenant-'));
  mkdirSync(join(root, 'tenants'));
  const lines = Object.entries({ ...COMPLETE, ...changed }).map(([key, value]) => `${key}=${value}`);
  for (const [name, content] of [
    [`harbor_${stage}.env`, lines.join('\n')],
    ['icon.png', ''],
    ['logo.png', ''],
    ['logo.svg', ''],
  ] as const) {
    // The pictures can be empty, because only their extension and existence are checked.
    writeFileSync(join(root, 'tenants', name), content);
  }
  return readTenant(`harbor_${stage}`, root);
}

test('a tenant is named after its file, its empty settings are omitted, and an unknown tenant throws an error', () => {
  // The name in the file loses to the file's own name, which is set last.
  const tenant = readWith({ ENV_NAME: 'maple_river_local' });
  expect(tenant).toMatchObject({ ENV_NAME: 'harbor_prod', PRIMARY_COLOR: '#FFC72C' });
  expect(tenant).not.toHaveProperty('IMAGES_BUCKET');
  // Without a root, the working directory is searched, so this expects the tenants of the project
  // itself.
  expect(() => readTenant('nobody_prod')).toThrow('TENANT can be one of: maple_river_local, ');
});

// Each row breaks one rule. "false" fails too, because a setting for testers counts as set unless
// it is empty, and the unquoted colour is read as empty.
test.each([
  ['API_URL', 'bank.example/v1'],
  ['API_URL', 'http://bank.example/v1'],
  ['API_URL', '/v1'],
  ['API_URL', 'https://bank.example'],
  ['API_URL', 'https://bank.example/v1/'],
  ['API_URL', 'https://bank.example/v2'],
  ['SENTRY_AUTH_TOKEN', 'secret'],
  ['SHOW_KITCHEN_SINK', 'true'],
  ['IS_E2E_TEST', 'false'],
  ['STRIPE_URL', 'http://127.0.0.1:4600/partners/stripe'],
  ['PRIMARY_COLOR', '#FFC72C'],
  ['SPLASH_SCREEN_LOGO_URI', 'http://bank.example/logo.png'],
  ['SPLASH_SCREEN_LOGO_URI', 'logo.svg'],
  ['APP_ICON', 'forgotten.png'],
  ['CRASH_REPORT_ENDPOINT', ''],
])('a production build with %s=%s throws an error', (key, value) => {
  // The pattern allows a single line after the heading, so a second error for the same value would
  // fail the test.
  expect(() => readWith({ [key]: value })).toThrow(new RegExp(`built:\n- ${key} (must|is unknown)[^\n]*$`));
});

test.each(['local', 'uat', 'prod'])('the logo of a %s build can be a URL or undefined', (stage) => {
  // An SVG is accepted as a URL, although the file logo.svg is rejected above: the PNG rule
  // applies only to files.
  for (const logo of ['https://bank.example/logo.svg', 'https://bank.example/logo.png', undefined]) {
    const tenant = readWith({ SPLASH_SCREEN_LOGO_URI: logo ?? '' }, stage);
    expect(getBuildConfiguration(tenant).SPLASH_SCREEN_LOGO_URI).toBe(logo);
  }
});

test('a uat build can use settings for testers, and a local build needs no URL for crash reports', () => {
  expect(readWith({ SHOW_KITCHEN_SINK: 'true' }, 'uat')).toHaveProperty('SHOW_KITCHEN_SINK');
  // The suffix `_local` permits both the http address and the missing endpoint.
  const own = { API_URL: 'http://127.0.0.1/v1', CRASH_REPORT_ENDPOINT: '' };
  expect(readWith(own, 'local')).not.toHaveProperty('CRASH_REPORT_ENDPOINT');
});
