import { type BrowserContext, expect, type Page } from '@playwright/test';
import { PRACTICE_PASSWORD } from '../practice-bank/areas/members/records.ts';
import { getBuildConfiguration, readTenant, type Tenant } from '../tenants/readTenant.ts';

interface Look {
  /** The institution in whose colours the application is drawn. */
  tenant?: string;
  /** Those of another institution, where it has no build configuration of its own. */
  colors?: Record<'PRIMARY_COLOR' | 'SECONDARY_COLOR' | 'TERTIARY_COLOR', string>;
  /** How many times larger than designed a member has their texts. */
  textScale?: number;
  /** Without what only developers see. */
  isRelease?: boolean;
}

/** As it stands in the build, where the configuration is a text inside the script. */
function serializeKey(tenant: Tenant, key: string): string {
  return JSON.stringify(`"${key}":"${tenant[key]}"`).slice(1, -1);
}

function replaceAll(script: string, old: string, next: string): string {
  if (!script.includes(old)) {
    throw new Error(`The build holds no ${old.slice(0, 80)}`);
  }
  return script.replaceAll(old, next);
}

/** Gives the pages of a browser the same build as it would be for others, without building it again. */
export async function changeBuildConfiguration(
  context: BrowserContext,
  { tenant, colors, textScale = 1, isRelease = false }: Look,
): Promise<void> {
  const own = getBuildConfiguration(readTenant());
  const wanted = { ...getBuildConfiguration(readTenant(tenant)), ...colors };
  const changed = ['APP_NAME', 'PRIMARY_COLOR', 'SECONDARY_COLOR', 'TERTIARY_COLOR', 'SPLASH_SCREEN_LOGO_URI'];
  if (isRelease) {
    Object.assign(wanted, { SHOW_WIP_FEATURES: '', SHOW_KITCHEN_SINK: '' });
    changed.push('SHOW_WIP_FEATURES', 'SHOW_KITCHEN_SINK');
  }
  // The script that loads first knows the institution and the size of texts.
  await context.route('**/index-*.js', async (route) => {
    const response = await route.fetch();
    const dressed = changed.reduce(
      (script, key) => replaceAll(script, serializeKey(own, key), serializeKey(wanted, key)),
      await response.text(),
    );
    // Browsers have no text size for applications, so these are told of one and their texts are drawn in it.
    await route.fulfill({ response, body: replaceAll(dressed, 'fontScale:1,', `fontScale:${textScale},`) });
  });
  await context.addInitScript((scale) => {
    document.addEventListener('DOMContentLoaded', () => {
      const style = document.createElement('style');
      style.textContent = `html { -webkit-text-size-adjust: ${100 * scale}% !important }`;
      document.head.append(style);
    });
  }, textScale);
}

/** Signs a practice member in and opens the catalogue of the design system. */
export async function openCatalogue(page: Page, appUrl: string): Promise<void> {
  await page.goto(`${appUrl}/kitchen_sink`);
  await page.getByLabel('Username').fill('ada');
  await page.getByLabel('Password').fill(PRACTICE_PASSWORD);
  await page.getByRole('button', { name: 'Log in' }).click();
  await page.getByText('Kitchen Sink').waitFor();
}

export const TABS = [
  'Texts',
  'Buttons',
  'Fields',
  'Choices',
  'Selectors',
  'Forms',
  'Lists',
  'Notices',
  'Drawers',
  'Icons',
] as const;

export type Tab = (typeof TABS)[number];

/** What slides is looked at often, so that nobody waits long after it has arrived. */
const OFTEN = { intervals: [50] };

export async function openTab(page: Page, name: Tab): Promise<void> {
  await page.getByRole('tab', { name: `Tab label: ${name}` }).click();
  // It slides in.
  await expect.poll(async () => (await page.getByTestId(`catalogue-${name}`).boundingBox())?.x, OFTEN).toBe(0);
}

/** Makes the phone as tall as what the tab holds. */
export async function showWholeTab(page: Page, name: Tab): Promise<void> {
  const content = page.getByTestId(`catalogue-${name}`);
  const missing = await content.evaluate(({ scrollHeight, clientHeight }) => scrollHeight - clientHeight);
  const { width, height } = page.viewportSize() ?? { width: 0, height: 0 };
  await page.setViewportSize({ width, height: height + missing });
  await expect
    .poll(() => content.evaluate(({ scrollHeight, clientHeight }) => scrollHeight - clientHeight), OFTEN)
    .toBe(0);
}
