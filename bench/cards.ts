import { type Browser, expect, type Page } from '@playwright/test';
import { logIn } from './busiestMember.ts';
import { type Comparison, median, slowDown, withBuild } from './comparison.ts';

const RUNS = 5;
const CARDS = 8;
/** Interval at which a phone reports the position of a finger. */
const TOUCH_INTERVAL_MS = 16;

/** Runs in the browser. The first call starts counting dropped frames, and the second returns their number. */
function countDroppedFrames(): Promise<number> | undefined {
  const FRAME_MS = 1000 / 60;
  const shared = window as { stopCounting?: () => void; dropped?: Promise<number> };
  if (shared.stopCounting) {
    shared.stopCounting();
    shared.stopCounting = undefined;
    return shared.dropped;
  }
  let isCounting = true;
  shared.stopCounting = () => {
    isCounting = false;
  };
  shared.dropped = new Promise((resolve) => {
    const times: number[] = [];
    const look = (time: number) => {
      times.push(time);
      if (isCounting) {
        requestAnimationFrame(look);
      } else {
        const [first = time] = times;
        resolve(Math.max(0, Math.round((time - first) / FRAME_MS) + 1 - times.length));
      }
    };
    requestAnimationFrame(look);
  });
}

/** Swipes to the last card and turns it over. Returns the number of dropped frames. */
async function handle(page: Page): Promise<number> {
  const phone = await page.context().newCDPSession(page);
  // Sends touch events, because the browser's built-in scroll gesture doesn't always scroll.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...fingers: number[]) =>
    phone.send('Input.dispatchTouchEvent', { type, touchPoints: fingers.map((x) => ({ x, y: 180 })) });
  const buttons = page.getByTestId('toggle-sensitive-info');
  await page.evaluate(countDroppedFrames);
  for (let card = 1; card < CARDS; card += 1) {
    await touch('touchStart', 330);
    for (let x = 310; x >= 50; x -= 20) {
      await touch('touchMove', x);
      await page.waitForTimeout(TOUCH_INTERVAL_MS);
    }
    // A pause before the end of the touch prevents a fling, so each swipe moves by one card.
    await page.waitForTimeout(100);
    await touch('touchEnd');
    // Checks the swipe here, because the click below would scroll the card into view.
    await expect(buttons.nth(card)).toBeInViewport({ ratio: 1 });
    await page.waitForTimeout(400);
  }
  await buttons.last().click();
  await page.waitForTimeout(1000);
  await page.getByTestId('copy-card-number').waitFor();
  const dropped = await page.evaluate(countDroppedFrames);
  await phone.detach();
  return dropped ?? Number.NaN;
}

async function openFirstCard(page: Page, url: string): Promise<void> {
  await page.addLocatorHandler(page.getByTestId('Skip'), (skip) => skip.click());
  await page.goto(`${url}/mobile/card?user=rita`);
  await logIn(page);
  await page.getByTestId('card-row').first().click();
  await page.getByTestId('card-status').waitFor();
}

/** Displays the images of the cards in a plain list, which scrolls and turns them with CSS only. */
async function openPlainCards(page: Page, pictures: string[]): Promise<void> {
  const card = (picture: string) =>
    `<li><button data-testid="toggle-sensitive-info" onclick="this.classList.add('turned')"><img src="${picture}"></button></li>`;
  await page.setContent(`<meta name="viewport" content="width=device-width"><style>
    body { margin: 0 }
    ul { display: flex; margin: 60px 0 0; padding: 0; overflow-x: auto; scroll-snap-type: x mandatory; list-style: none }
    li { flex: 0 0 100vw; box-sizing: border-box; padding: 0 36px; scroll-snap-align: start }
    button { width: 100%; padding: 0; border: 0; background: none; transition: transform 600ms }
    .turned { transform: perspective(1000px) rotateY(360deg) }
  </style><ul>${pictures.map(card).join('')}</ul><p data-testid="copy-card-number">4000</p>`);
}

/** Compares the list of cards with a plain list of the same images. */
export async function measureCards(browser: Browser): Promise<Comparison[]> {
  const comparison = await withBuild(browser, { project: '.', platform: 'web' }, async ({ url, withPage }) => {
    const ours: number[] = [];
    const baseline: number[] = [];
    for (let run = 0; run < RUNS; run += 1) {
      await withPage(async (page) => {
        await openFirstCard(page, url);
        const images = page.locator('img[src^="data:image/svg"]');
        await images.nth(CARDS - 1).waitFor({ state: 'attached' });
        const pictures = await images.evaluateAll((all) => all.map((image) => (image as HTMLImageElement).src));
        await slowDown(page);
        ours.push(await handle(page));
        await openPlainCards(page, pictures.slice(0, CARDS));
        baseline.push(await handle(page));
      });
    }
    return {
      measure: `frames dropped while swiping through ${CARDS} cards and turning one`,
      ours: median(ours),
      baseline: median(baseline),
    };
  });
  return [comparison];
}
