import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { readTenant } from './readTenant';

function readWith(apiUrl: string) {
  const root = mkdtempSync(join(tmpdir(), 'tenant-'));
  mkdirSync(join(root, 'tenants'));
  const others = [
    'ENV_NAME',
    'CLIENT_ID',
    'APP_NAME',
    'APP_ICON',
    'BUNDLE_ID',
    'PLAY_STORE_ID',
    'CRASH_REPORT_ENDPOINT',
  ];
  const lines = [`API_URL=${apiUrl}`, ...others.map((key) => `${key}=x`), 'DISABLE_LOGBOX=false', 'IMAGES_BUCKET='];
  writeFileSync(join(root, 'tenants/demo_uat.env'), lines.join('\n'));
  return readTenant('demo_uat', root);
}

test('an API root that is no good, or would carry passwords in plain text, stops the build', () => {
  expect(readWith('https://bank.example/api/v1')).toMatchObject({ DISABLE_LOGBOX: 'false' });
  expect(readWith('https://bank.example/v1')).not.toHaveProperty('IMAGES_BUCKET');
  for (const apiUrl of [
    'bank.example/v1',
    'http://bank.example/v1',
    '/v1',
    'https://bank.example',
    'https://bank.example/v1/',
    'https://bank.example/v2',
  ]) {
    expect(() => readWith(apiUrl)).toThrow('whose path ends in "/v1"');
  }
  expect(() => readTenant('nobody_prod')).toThrow('TENANT can be one of: maple_river_local, ');
});
