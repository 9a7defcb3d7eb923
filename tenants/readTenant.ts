import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { extname, join } from 'node:path';
import { parseEnv } from 'node:util';

export const DEFAULT_TENANT = 'maple_river_local';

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

export function isApiRoot(address: string): boolean {
  return (
    URL.canParse(address) && /^https?:$/.test(new URL(address).protocol) && new URL(address).pathname.endsWith('/v1')
  );
}

/** A logo that is a file travels inside the build, so that the loading screen has it without a network. */
function embedPicture(folder: string, address: string): string {
  if (!address || URL.canParse(address)) {
    return address;
  }
  const kind = extname(address).slice(1).replace('jpg', 'jpeg');
  return `data:image/${kind};base64,${readFileSync(join(folder, address)).toString('base64')}`;
}

/** Reads the build configuration of one institution at one stage and refuses one that can't work. */
export function readTenant(name = DEFAULT_TENANT, projectRoot = process.cwd()): Tenant {
  const folder = join(projectRoot, 'tenants');
  const file = join(folder, `${name}.env`);
  if (!existsSync(file)) {
    const known = readdirSync(folder).filter((entry) => entry.endsWith('.env'));
    stopBuild(
      `There is no tenants/${name}.env. TENANT can be one of: ${known.map((entry) => entry.slice(0, -4)).join(', ')}.`,
    );
  }
  const values = Object.fromEntries(Object.entries(parseEnv(readFileSync(file, 'utf8'))).filter(([, value]) => value));
  const missing = REQUIRED_KEYS.filter((key) => !values[key]);
  if (missing.length > 0) {
    stopBuild(`tenants/${name}.env lacks ${missing.join(', ')}.`);
  }
  const tenant = values as Tenant;
  if (!isApiRoot(tenant.API_URL)) {
    stopBuild(
      `API_URL in tenants/${name}.env must be an absolute address whose path ends in "/v1", but is "${tenant.API_URL}".`,
    );
  }
  return { ...tenant, SPLASH_SCREEN_LOGO_URI: embedPicture(folder, tenant.SPLASH_SCREEN_LOGO_URI ?? '') };
}
