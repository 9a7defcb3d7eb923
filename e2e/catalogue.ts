import { type BrowserContext, expect, type Page } from '@playwright/test';
import { PRACTICE_PASSWORD } from '../practice-bank/areas/members/records.ts';
import { getBuildConfiguration, readTenant, type Tenant } from '../tenants/readTenant.ts';

interface Look {
  /** Institution whose name, colours and logo are used. */
  tenant?: string;
  /** Colours that replace those of `tenant`. */
  colors?: Record<'PRIMARY_COLOR' | 'SECONDARY_COLOR' | 'TERTIARY_COLOR', string>;
  /** Font size of the phone, relative to the default size. */
  textScale?: number;
  /** True to hide the features for developers and testers. */
  isRelease?: boolean;
}

/** Returns a setting as it appears in the bundle, where the configuration is a JSON string. */
function serializeKey(tenant: Tenant, key: string): string {
  return JSON.stringify(`"${key}":"${tenant[key]}"`).slice(1, -1);
}

function replaceAll(script: string, old: string, next: string): string {
  if (!script.includes(old)) {
    throw new Error(`The build holds no ${old.slice(0, 80)}`);
  }
  return script.replaceAll(old, next);
}

/** Changes the configuration in the loaded scripts, so that the app needn't be built again. */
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
  // The first script contains the configuration and the font scale.
  await context.route('**/index-*.js', async (route) => {
    const response = await route.fetch();
    const dressed = changed.reduce(
      (script, key) => replaceAll(script, serializeKey(own, key), serializeKey(wanted, key)),
      await response.text(),
    );
    // Browsers have no font scale for apps, so the script gets a fixed value, and the style below enlarges the text.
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

/** Short polling interval, so that a test continues soon after an animation. */
const OFTEN = { intervals: [50] };

export async function openTab(page: Page, name: Tab): Promise<void> {
  await page.getByRole('tab', { name: `Tab label: ${name}` }).click();
  // Waits for the end of the slide animation.
  await expect.poll(async () => (await page.getByTestId(`catalogue-${name}`).boundingBox())?.x, OFTEN).toBe(0);
}

export async function showWholeTab(page: Page, name: Tab): Promise<void> {
  const content = page.getByTestId(`catalogue-${name}`);
  const missing = await content.evaluate(({ scrollHeight, clientHeight }) => scrollHeight - clientHeight);
  const { width, height } = page.viewportSize() ?? { width: 0, height: 0 };
  await page.setViewportSize({ width, height: height + missing });
  await expect
    .poll(() => content.evaluate(({ scrollHeight, clientHeight }) => scrollHeight - clientHeight), OFTEN)
    .toBe(0);
}
