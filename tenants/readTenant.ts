import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseEnv } from 'node:util';
import { BUILD_KEYS, TESTING_KEYS } from './keys.ts';

/** Fictional institution for development and tests. */
export const SAMPLE_TENANT = 'maple_river_local';

/** File in a generated iOS or Android project that contains the name of its tenant. */
export const GENERATED_TENANT_FILE = 'tenant.txt';

type RequiredKey = 'ENV_NAME' | 'API_URL' | 'CLIENT_ID' | 'APP_NAME' | 'APP_ICON' | 'BUNDLE_ID' | 'PLAY_STORE_ID';

export type Tenant = Record<string, string> & Record<RequiredKey, string>;

function throwBuildError(sentence: string): never {
  throw new Error(sentence);
}

/** True for a valid API URL. Only local builds may use HTTP, because passwords are sent to this server. */
function isApiRoot(address: string, isLocal: boolean): boolean {
  const scheme = isLocal ? /^https?:/ : /^https:/;
  return scheme.test(address) && URL.canParse(address) && new URL(address).pathname.endsWith('/v1');
}

/** True if the logo is a URL, which is loaded when the app starts. Otherwise, it is a file. */
export function isAddress(logo: string): boolean {
  return /^https?:\/\//.test(logo) && URL.canParse(logo);
}

/** Returns the tenant of the generated project whose iOS or Android build runs this code. */
function getGeneratedTenant(): string | undefined {
  const [, script = '', , , system] = process.argv;
  return script.endsWith('getAppConfig.js') && system
    ? readFileSync(join(system, GENERATED_TENANT_FILE), 'utf8')
    : undefined;
}

function getTenantName(): string {
  const { NODE_ENV, TENANT } = process.env;
  if (!TENANT && NODE_ENV === 'production') {
    throwBuildError('A release build must name its institution: TENANT=<tenant>_<stage>');
  }
  const generated = getGeneratedTenant();
  if (generated && TENANT && TENANT !== generated) {
    throwBuildError(
      `This project was generated for ${generated}. Generate it again: TENANT=${TENANT} npx expo prebuild`,
    );
  }
  return TENANT || generated || SAMPLE_TENANT;
}

type Rule = [keys: string[], isRight: (value: string) => boolean, need: string];

/** Returns the rules for the settings. `need` describes a valid value in the error message. */
function getRules(folder: string, isLocal: boolean): Rule[] {
  const isPicture = (name: string) => name.endsWith('.png') && existsSync(join(folder, name));
  return [
    [['APP_NAME', 'BUNDLE_ID', 'CLIENT_ID', 'PLAY_STORE_ID'], Boolean, 'given'],
    [['API_URL'], (address) => isApiRoot(address, isLocal), 'an https address whose path ends in "/v1"'],
    [
      ['PRIMARY_COLOR', 'SECONDARY_COLOR', 'TERTIARY_COLOR'],
      (color) => /^#[\da-f]{6}$/i.test(color),
      'a colour in quotes, such as "#12405A"',
    ],
    [['APP_ICON'], isPicture, 'a PNG file in tenants/, such as maple_river/icon.png'],
    [
      ['SPLASH_SCREEN_LOGO_URI'],
      (logo) => !logo || isAddress(logo) || isPicture(logo),
      'empty, an address, or a PNG file in tenants/, such as maple_river/logo.png',
    ],
    [
      ['CRASH_REPORT_ENDPOINT'],
      (address) => (isLocal && !address) || /^https:\/\/[^@/]+@.+\/\d+$/.test(address),
      'an address such as https://<public key>@<host>/<project>',
    ],
  ];
}

function findConfigurationErrors(tenant: Tenant, folder: string): string[] {
  const { ENV_NAME: name } = tenant;
  const known: readonly string[] = BUILD_KEYS;
  const isForMembers = !/_(local|uat)$/i.test(name);
  return [
    ...Object.keys(tenant)
      .filter((key) => !known.includes(key))
      .map(
        (key) => `${key} is unknown. Everybody could read it in the application, so a secret must stay out of here.`,
      ),
    ...TESTING_KEYS.filter((key) => isForMembers && tenant[key]).map(
      (key) => `${key} must be empty: it is for testers, and members get this build.`,
    ),
    ...Object.keys(tenant)
      .filter((key) => isForMembers && key !== 'API_URL' && tenant[key]?.startsWith('http:'))
      .map((key) => `${key} must be an https address.`),
    ...getRules(folder, /_local$/i.test(name)).flatMap(([keys, isRight, need]) =>
      keys.filter((key) => !isRight(tenant[key] ?? '')).map((key) => `${key} must be ${need}.`),
    ),
  ];
}

/** Reads the settings of an institution for one stage. Throws an error if a setting is invalid. */
export function readTenant(name = getTenantName(), projectRoot = process.cwd()): Tenant {
  const folder = join(projectRoot, 'tenants');
  const file = join(folder, `${name}.env`);
  if (!existsSync(file)) {
    const known = readdirSync(folder).flatMap((entry) => entry.match(/^(.+)\.env$/)?.[1] ?? []);
    throwBuildError(`There is no tenants/${name}.env. TENANT can be one of: ${known.join(', ')}.`);
  }
  const given = Object.entries(parseEnv(readFileSync(file, 'utf8'))).filter(([, value]) => value);
  const tenant = { ...Object.fromEntries(given), ENV_NAME: name } as Tenant;
  const faults = findConfigurationErrors(tenant, folder);
  if (faults.length > 0) {
    throwBuildError([`tenants/${name}.env can't be built:`, ...faults].join('\n- '));
  }
  return tenant;
}

/** Returns the settings for the app. A logo file is embedded as a data URL, so that it is visible without a network. */
export function getBuildConfiguration(tenant: Tenant): Tenant {
  const { SPLASH_SCREEN_LOGO_URI: logo } = tenant;
  return logo && !isAddress(logo)
    ? { ...tenant, SPLASH_SCREEN_LOGO_URI: `data:image/png;base64,${readFileSync(join('tenants', logo), 'base64')}` }
    : tenant;
}
