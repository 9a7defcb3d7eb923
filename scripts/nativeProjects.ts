/*
 * Generates the native iOS and Android projects in temporary copies of the repository and asserts
 * that their files contain what the app relies on. `checkNativeProjects` runs this for the chosen
 * tenant, then for a made-up tenant with all optional settings. For each, `checkTenant` prepares
 * the copy, runs Expo's prebuild, hands the folder to the checks of both systems and deletes it
 * again. Nothing is compiled: the checks compare text and lists of linked packages. Paths are
 * relative to the working directory, which must be the root of the repository.
 */
import assert from 'node:assert/strict';
import { spawnSync } from 'node:child_process';
import { cpSync, globSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { basename, join, resolve } from 'node:path';
import getAppConfig from '../app.config.ts';
import packageFile from '../package.json' with { type: 'json' };
import { readTenant, SAMPLE_TENANT } from '../tenants/readTenant.ts';
import { runExpo } from './expo.ts';

/**
 * Compared with the base name of each copied path, so a folder with such a name is left out at any
 * depth.
 */
const NOT_NEEDED = ['node_modules', '.git', '.expo', 'dist', 'ios', 'android'];

/**
 * A pattern without matches gives an empty string instead of an error. A missing file therefore
 * fails `assert.match`, but passes `assert.doesNotMatch`.
 */
function readFiles(pattern: string): string {
  return globSync(pattern)
    .map((file) => readFileSync(file, 'utf8'))
    .join('\n');
}

/**
 * Returns what the first group of the pattern captured, without duplicates and sorted, so that two
 * results can be compared regardless of their order in the files. The pattern needs the `g` flag,
 * or `matchAll` throws.
 */
function findAll(text: string, pattern: RegExp): string[] {
  return [...new Set([...text.matchAll(pattern)].map(([, found = '']) => found))].sort();
}

/** Tenant with all optional settings. They are added to the settings of the sample tenant. */
const COMPLETE_TENANT = 'complete_uat';
/**
 * Begins with a line break, so that the first setting gets its own line even if the sample file
 * doesn't end with one.
 */
const COMPLETE_SETTINGS = `
API_URL=https://bank.example/v1
IMAGES_BUCKET=bank-texts
CRASH_REPORT_ENDPOINT=https://key@reports.example/1
SPLASH_SCREEN_LOGO_URI=https://bank.example/logo.svg
GOOGLE_SERVICES_FILE=google-services.json
GOOGLE_SERVICES_FILE_IOS=GoogleService-Info.plist
`;
/**
 * In alphabetical order, because the list is compared with the sorted result of
 * `readLinkedPackages`.
 */
const GOOGLE_PACKAGES = ['analytics', 'app', 'messaging'].map((name) => `@react-native-firebase/${name}`);

interface Project {
  folder: string;
  isComplete: boolean;
}

/** Content that a generated file must have, and the reason. */
type Expectation = [file: string, content: RegExp, reason: string];

/**
 * File patterns are relative to the generated `android` folder, and those for iPhones to `ios`.
 */
const FOR_ANDROID: Expectation[] = [
  ['app/src/**/MainApplication.kt', /isOneShot\(\) = true/, 'Android must not retry payments by itself.'],
  [
    'app/src/**/MainApplication.kt',
    /removeHeader\("Signature"\)/,
    "A redirected image request must not contain the member's access token.",
  ],
  ['app/src/**/MainApplication.kt', /MODE_NIGHT_NO/, 'Dialogs must be as light as the application.'],
  [
    'app/src/**/MainApplication.kt',
    /CopyForgetter\.follow\(this\)/,
    'A copied card number must be gone after a minute.',
  ],
  [
    'app/src/main/AndroidManifest.xml',
    /<receiver android:name="\.CopyForgetter"/,
    'A copied card number must be gone after a minute, also from a phone that sleeps.',
  ],
  [
    'app/src/main/res/xml/network_security_config.xml',
    /<base-config cleartextTrafficPermitted="false"/,
    'Android 7 and 8 must not send unencrypted requests either.',
  ],
  ['app/src/**/MainActivity.kt', /LAUNCHED_FROM_HISTORY/, 'A deep link must only be opened once.'],
  [
    'app/src/main/AndroidManifest.xml',
    /<data android:scheme="https" android:host="[^"]+" android:pathPrefix="\/mobile\/"\/>/,
    "The institution's website must open in the browser, except for the links to the application.",
  ],
  [
    'app/src/main/AndroidManifest.xml',
    /firebase\.messaging\.default_notification_icon/,
    'Push notifications need their own icon, because Android shows the app icon as a blank square.',
  ],
  [
    'app/build.gradle',
    / {8}release \{[^}]*signingConfigs\.release/,
    'A release must not be signed with the public debug key.',
  ],
  [
    'app/proguard-rules.pro',
    /^-keepnames class org\.wonday\.pdf\.PdfView$/m,
    'Session recordings must find the documents that they mask.',
  ],
];
const FOR_IPHONES: Expectation[] = [
  ['*/AppDelegate.swift', /URLCache\(memoryCapacity: 0, diskCapacity: 0\)/, 'iOS must not cache responses.'],
  ['*/Info.plist', /UIUserInterfaceStyle<\/key>\s*<string>Light/, 'Dialogs must be as light as the application.'],
];
const OWN_SERVER = /^defaults\.url=https:\/\/reports\.example\/$/m;
/**
 * Added to the expectations above for the complete tenant, whose values appear in the patterns:
 * `bank.example` is the host of its API and `bank-texts` its bucket of images.
 */
const FOR_COMPLETE_ANDROID: Expectation[] = [
  [
    'app/src/main/res/xml/network_security_config.xml',
    /bank\.example<.*<pin .*bank-texts\.s3.*<pin /s,
    'The certificates of both hosts must be pinned.',
  ],
  ['app/build.gradle', /sentry\.gradle/, 'The build must upload source maps for crash reports.'],
  ['sentry.properties', OWN_SERVER, 'Source maps must be uploaded to the server that receives the crash reports.'],
];
const FOR_COMPLETE_IPHONES: Expectation[] = [
  ['*/Info.plist', /bank\.example<.*SPKI.*bank-texts\.s3.*SPKI/s, 'The certificates of both hosts must be pinned.'],
  ['*.xcodeproj/project.pbxproj', /sentry-xcode\.sh/, 'The build must upload source maps for crash reports.'],
  ['sentry.properties', OWN_SERVER, 'Source maps must be uploaded to the server that receives the crash reports.'],
  ['*/AppDelegate.swift', /import FirebaseCore.*FirebaseApp\.configure\(\)/s, 'The messaging service must be started.'],
  [
    '*/SplashScreen.storyboard',
    /<imageView id="EXPO-SplashScreen".*"backgroundColor" name="SplashScreenBackground"/s,
    "The iOS splash screen must have the institution's colour, even if the logo is a URL.",
  ],
  ['Podfile', /WithoutAdIdSupport = true/, 'The advertising ID must not be read.'],
];

function expectAll(project: string, expectations: Expectation[]): void {
  // If a pattern matches several files, their joined text is tested, so it is enough that one of
  // them has the content.
  for (const [file, content, reason] of expectations) {
    assert.match(readFiles(join(project, file)), content, reason);
  }
}

/** Returns the packages whose native code becomes part of the project's build. */
function readLinkedPackages(folder: string, system: string): string[] {
  const words = ['react-native-config', '--json', '--platform', system];
  const { stdout } = spawnSync('node_modules/.bin/expo-modules-autolinking', words, { cwd: folder, encoding: 'utf8' });
  return Object.keys(JSON.parse(stdout).dependencies).sort();
}

/** Packages that are only used on iOS. */
const { exclude: NOT_ON_ANDROID } = packageFile.expo.autolinking.android;

/**
 * Compares the requested permissions with the app configuration, then checks the rules for moving
 * to a new phone and the contents of single files.
 */
function checkAndroid({ folder, isComplete }: Project): void {
  const project = join(folder, 'android');
  const linked = readLinkedPackages(folder, 'android');
  const own = readFiles(`${project}/app/src/main/AndroidManifest.xml`);
  // Collects the manifests that an Android build would merge into the app's own, since no build
  // runs here. Packages excluded from Android don't count, nor do the Firebase packages unless
  // they are linked for this tenant.
  const packages = globSync('node_modules/{*,@*/*}/android/src/main/AndroidManifest.xml')
    .filter((file) => !NOT_ON_ANDROID.some((name) => file.startsWith(`node_modules/${name}/`)))
    .filter((file) => linked.includes('@react-native-firebase/app') || !file.includes('@react-native-firebase/'))
    .map((file) => readFileSync(file, 'utf8'))
    .join('\n');
  // An entry with `tools:node="remove"` takes a permission out of the merged manifest, even if a
  // package asks for it. The next pattern matches these entries too, so they have to be subtracted
  // below.
  const blocked = findAll(own, /<uses-permission android:name="([^"]+)" tools:node="remove"/g);
  const asked = findAll(own + packages, /<uses-permission[^>]* android:name="([^"]+)"/g);
  assert.deepEqual(
    asked.filter((permission) => !blocked.includes(permission)),
    [...(getAppConfig().android?.permissions ?? []), ...(isComplete ? ['android.permission.WAKE_LOCK'] : [])].sort(),
    'The Android project must request exactly the permissions in app.config.ts.',
  );

  // Takes the text after the opening tag. Without that tag there is no second part, the list of
  // exclusions is empty and the assertion fails.
  const transfer = readFiles(`${project}/app/src/main/res/xml/data_extraction_rules.xml`).split('<device-transfer>')[1];
  assert.deepEqual(
    findAll(transfer ?? '', /<exclude domain="(\w+)"/g),
    ['database', 'external', 'file', 'root', 'sharedpref'],
    'Android must not transfer any files to a new phone, because their keys are not transferred.',
  );
  expectAll(project, [...FOR_ANDROID, ...(isComplete ? FOR_COMPLETE_ANDROID : [])]);
}

function checkIos({ folder, isComplete }: Project): void {
  const project = join(folder, 'ios');
  // Would also pass if there were no `Info.plist`, but `FOR_IPHONES` expects content in the same
  // file and fails then.
  assert.doesNotMatch(
    readFiles(`${project}/*/Info.plist`),
    /UsageDescription<\/key>\s*<string>[^<]*\$\(PRODUCT_NAME\)/,
    "iOS permission prompts must contain the application's texts, not the defaults of a package.",
  );
  // Can be shared by both searches despite its `g` flag, because `matchAll` works on a copy of the
  // pattern and keeps no position in this one.
  const reasoned = /<string>(NSPrivacyAccessedAPICategory\w+)/g;
  const declared = findAll(readFiles(`${project}/*/PrivacyInfo.xcprivacy`), reasoned);
  // Reads the manifests of the installed packages, whether or not they are linked. A package that
  // brings a new category makes the comparison fail until the app declares it too.
  const used = findAll(readFiles('node_modules/{*,@*/*}/ios/**/PrivacyInfo.xcprivacy'), reasoned);
  assert.deepEqual(declared, used, "The privacy manifest must declare the APIs in the packages' manifests.");
  expectAll(project, [...FOR_IPHONES, ...(isComplete ? FOR_COMPLETE_IPHONES : [])]);
}

/** Reads the app configuration like the build of a generated project, and returns its error output. */
function build(project: string, system: string, tenant: string): string {
  const script = resolve('node_modules/expo-constants/scripts/getAppConfig.js');
  const words = [script, project, project, system, 'false', 'production'];
  // The tenant replaces any `TENANT` of the environment, so a project can be read with a tenant
  // other than the one it was generated for.
  const { status, stderr } = spawnSync('node', words, { encoding: 'utf8', env: { ...process.env, TENANT: tenant } });
  return status === 0 ? '' : stderr;
}

/** Generates and checks the iOS and Android projects of a tenant, in a temporary folder outside the repository. */
async function checkTenant(tenant: string, check: (folder: string) => void = () => {}): Promise<void> {
  const folder = mkdtempSync(join(tmpdir(), 'native-'));
  try {
    cpSync('.', folder, { recursive: true, filter: (file) => !NOT_NEEDED.includes(basename(file)) });
    // Linked instead of copied. The cleanup below removes the link, not the packages it leads to.
    symlinkSync(resolve('node_modules'), join(folder, 'node_modules'));
    const sample = readFileSync(`tenants/${SAMPLE_TENANT}.env`, 'utf8');
    // Written for the sample tenant as well, because `checkNativeProjects` also reads that
    // tenant's project as the complete tenant.
    writeFileSync(join(folder, `tenants/${COMPLETE_TENANT}.env`), sample + COMPLETE_SETTINGS);
    // The two Google files have no real content. Their names are those in `COMPLETE_SETTINGS`.
    writeFileSync(join(folder, 'tenants/google-services.json'), '{}');
    writeFileSync(join(folder, 'tenants/GoogleService-Info.plist'), '<plist version="1.0"><dict/></plist>');
    await runExpo(['prebuild', '--no-install'], { cwd: folder, isQuiet: true, env: { TENANT: tenant } });

    const isComplete = tenant === COMPLETE_TENANT;
    checkAndroid({ folder, isComplete });
    checkIos({ folder, isComplete });
    // Read from the copy, since the complete tenant's settings exist only there.
    const { GOOGLE_SERVICES_FILE, GOOGLE_SERVICES_FILE_IOS } = readTenant(tenant, folder);
    // Each system is judged by its own setting: a tenant with a file for Android but none for iOS
    // must have the three packages on Android and none on iOS.
    for (const [system, file] of Object.entries({ android: GOOGLE_SERVICES_FILE, ios: GOOGLE_SERVICES_FILE_IOS })) {
      assert.deepEqual(
        readLinkedPackages(folder, system).filter((name) => name.startsWith('@react-native-firebase/')),
        file ? GOOGLE_PACKAGES : [],
        'Only builds with a configuration file for Google services may contain the Firebase packages.',
      );
    }
    // Runs before `finally` deletes the folder, and must be synchronous, because its result isn't
    // awaited.
    check(folder);
  } finally {
    rmSync(folder, { recursive: true });
  }
}

export async function checkNativeProjects(): Promise<void> {
  // An empty `TENANT` also selects the sample tenant, hence `||` instead of `??`.
  const tenant = process.env.TENANT || SAMPLE_TENANT;
  await checkTenant(tenant, (folder) => {
    for (const system of ['ios', 'android']) {
      assert.equal(build(join(folder, system), system, tenant), '');
      // A project that was generated for one tenant must refuse to be built for another.
      assert.match(build(join(folder, system), system, COMPLETE_TENANT), /This project was generated for/);
    }
  });
  await checkTenant(COMPLETE_TENANT);
  console.log('The generated iOS and Android projects have the expected content.');
}
