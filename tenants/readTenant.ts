import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { extname, join } from 'node:path';
import { parseEnv } from 'node:util';

/** A made-up institution, for development and tests. */
export const SAMPLE_TENANT = 'maple_river_local';

/** In each generated project, whose pins, names and links are those of one tenant: its name. */
export const GENERATED_TENANT_FILE = 'tenant.txt';

const REQUIRED_KEYS = [
  'ENV_NAME',
  'API_URL',
  'CLIENT_ID',
  'APP_NAME',
  'APP_ICON',
  'BUNDLE_ID',
  'PLAY_STORE_ID',
] as const;

export type Tenant = Record<string, string> & Record<(typeof REQUIRED_KEYS)[number], string>;

function stopBuild(sentence: string): never {
  throw new Error(sentence);
}

/** Passwords travel there, so only a developer's own server may do without encryption. */
function isApiRoot(address: string, isLocal: boolean): boolean {
  const scheme = isLocal ? /^https?:/ : /^https:/;
  return scheme.test(address) && URL.canParse(address) && new URL(address).pathname.endsWith('/v1');
}

/** While an iOS or Android project is built, which asks for its configuration through this script: its own tenant. */
function getGeneratedTenant(): string | undefined {
  const [, script = '', , , system] = process.argv;
  return script.endsWith('getAppConfig.js') && system
    ? readFileSync(join(system, GENERATED_TENANT_FILE), 'utf8')
    : undefined;
}

function getTenantName(): string {
  const { NODE_ENV, TENANT } = process.env;
  if (!TENANT && NODE_ENV === 'production') {
    stopBuild('A release build must name its institution: TENANT=<tenant>_<stage>');
  }
  const generated = getGeneratedTenant();
  if (generated && TENANT && TENANT !== generated) {
    stopBuild(`This project was generated for ${generated}. Generate it again: TENANT=${TENANT} npx expo prebuild`);
  }
  return TENANT || generated || SAMPLE_TENANT;
}

/** Reads the build configuration of one institution at one stage and refuses one that can't work. */
export function readTenant(name = getTenantName(), projectRoot = process.cwd()): Tenant {
  const folder = join(projectRoot, 'tenants');
  const file = join(folder, `${name}.env`);
  if (!existsSync(file)) {
    const known = readdirSync(folder).flatMap((entry) => entry.match(/^(.+)\.env$/)?.[1] ?? []);
    stopBuild(`There is no tenants/${name}.env. TENANT can be one of: ${known.join(', ')}.`);
  }
  const tenant = Object.fromEntries(
    Object.entries(parseEnv(readFileSync(file, 'utf8'))).filter(([, value]) => value),
  ) as Tenant;

  const isLocal = name.endsWith('_local');
  const required = isLocal ? REQUIRED_KEYS : [...REQUIRED_KEYS, 'CRASH_REPORT_ENDPOINT'];
  const missing = required.filter((key) => !tenant[key]);
  if (missing.length > 0) {
    stopBuild(`tenants/${name}.env lacks ${missing.join(', ')}.`);
  }
  if (!isApiRoot(tenant.API_URL, isLocal)) {
    stopBuild(
      `API_URL in tenants/${name}.env must be an https address whose path ends in "/v1", but is "${tenant.API_URL}".`,
    );
  }
  return tenant;
}

/** The logo's file in the tenants folder, unless the tenant names an address or nothing. */
export function getLogoFile({ SPLASH_SCREEN_LOGO_URI: logo }: Tenant): string | undefined {
  return logo && !URL.canParse(logo) ? join('tenants', logo) : undefined;
}

/** What the application is given. A logo that is a file travels inside the build and shows without a network. */
export function getBuildConfiguration(tenant: Tenant): Tenant {
  const logo = getLogoFile(tenant);
  if (!logo) {
    return tenant;
  }
  const picture = readFileSync(logo).toString('base64');
  return { ...tenant, SPLASH_SCREEN_LOGO_URI: `data:image/${extname(logo).slice(1)};base64,${picture}` };
}
