import assert from 'node:assert/strict';
import { spawnSync } from 'node:child_process';
import { copyFileSync, cpSync, globSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { basename, join, resolve } from 'node:path';
import getAppConfig from '../app.config.ts';
import packageFile from '../package.json' with { type: 'json' };
import { SAMPLE_TENANT } from '../tenants/readTenant.ts';
import { runExpo } from './expo.ts';

const NOT_NEEDED = ['node_modules', '.git', '.expo', 'dist', 'ios', 'android'];

function readFiles(pattern: string): string {
  return globSync(pattern)
    .map((file) => readFileSync(file, 'utf8'))
    .join('\n');
}

function findAll(text: string, pattern: RegExp): string[] {
  return [...new Set([...text.matchAll(pattern)].map(([, found = '']) => found))].sort();
}

/** Packages that only iPhones get. */
const { exclude: NOT_ON_ANDROID } = packageFile.expo.autolinking.android;

function checkAndroid(project: string): void {
  const own = readFiles(`${project}/app/src/main/AndroidManifest.xml`);
  const packages = globSync('node_modules/{*,@*/*}/android/src/main/AndroidManifest.xml')
    .filter((file) => !NOT_ON_ANDROID.some((name) => file.startsWith(`node_modules/${name}/`)))
    .map((file) => readFileSync(file, 'utf8'))
    .join('\n');
  const blocked = findAll(own, /<uses-permission android:name="([^"]+)" tools:node="remove"/g);
  const asked = findAll(own + packages, /<uses-permission[^>]* android:name="([^"]+)"/g);
  assert.deepEqual(
    asked.filter((permission) => !blocked.includes(permission)),
    getAppConfig().android?.permissions?.toSorted(),
    'Android phones must be asked for the permissions that app.config.ts explains, and for no others.',
  );

  const transfer = readFiles(`${project}/app/src/main/res/xml/data_extraction_rules.xml`).split('<device-transfer>')[1];
  assert.deepEqual(
    findAll(transfer ?? '', /<exclude domain="(\w+)"/g),
    ['database', 'external', 'file', 'root', 'sharedpref'],
    'A new Android phone must get none of the files, whose keys stay behind.',
  );
}

function checkIos(project: string): void {
  assert.doesNotMatch(
    readFiles(`${project}/*/Info.plist`),
    /UsageDescription<\/key>\s*<string>[^<]*\$\(PRODUCT_NAME\)/,
    "An iPhone must give our reason for what it asks the member, not a package's.",
  );
  const reasoned = /<string>(NSPrivacyAccessedAPICategory\w+)/g;
  const declared = findAll(readFiles(`${project}/*/PrivacyInfo.xcprivacy`), reasoned);
  const used = findAll(readFiles('node_modules/{*,@*/*}/ios/**/PrivacyInfo.xcprivacy'), reasoned);
  assert.deepEqual(declared, used, "The App Store must be told of the functions that the packages' manifests name.");
  assert.match(
    readFiles(`${project}/*/AppDelegate.swift`),
    /URLCache\.shared = URLCache\(memoryCapacity: 0, diskCapacity: 0\)/,
    'An iPhone must keep no reply of the bank.',
  );
}

/** Asks for the configuration as the build of a generated project does, and returns what that complains about. */
function build(project: string, system: string, tenant: string): string {
  const script = resolve('node_modules/expo-constants/scripts/getAppConfig.js');
  const words = [script, project, project, system, 'false', 'production'];
  const { status, stderr } = spawnSync('node', words, { encoding: 'utf8', env: { ...process.env, TENANT: tenant } });
  return status === 0 ? '' : stderr;
}

/** Generates the iOS and Android projects beside the repository, where they can't be mistaken for its own. */
export async function checkNativeProjects(): Promise<void> {
  const root = mkdtempSync(join(tmpdir(), 'native-'));
  try {
    cpSync('.', root, { recursive: true, filter: (file) => !NOT_NEEDED.includes(basename(file)) });
    symlinkSync(resolve('node_modules'), join(root, 'node_modules'));
    await runExpo(['prebuild', '--no-install'], { cwd: root, isQuiet: true });

    checkAndroid(join(root, 'android'));
    checkIos(join(root, 'ios'));
    const tenant = process.env.TENANT || SAMPLE_TENANT;
    copyFileSync(join(root, `tenants/${tenant}.env`), join(root, 'tenants/other_local.env'));
    for (const system of ['ios', 'android']) {
      assert.equal(build(join(root, system), system, tenant), '');
      assert.match(build(join(root, system), system, 'other_local'), /This project was generated for/);
    }
  } finally {
    rmSync(root, { recursive: true });
  }
  console.log('The iOS and Android projects can be generated, and tell phones what they should.');
}
