import type { Locator, Page } from '@playwright/test';

/** Delays between the appearance of a button and a quick tap. Each tap uses the next delay. */
const QUICK_MS = [350, 450, 600, 400];
/** Duration of a screen transition on phones. Browsers only animate drawers. */
const SLIDE_MS = 350;
const DOUBLE_TAP_MS = 150;
export const KEY_MS = 70;

interface Patience {
  quickMs: number;
  slideMs: number;
}

/** Runs in the browser. Returns the centre of an element once it has stopped moving for the given time. */
async function waitForStablePosition(
  element: Element,
  { quickMs, slideMs }: Patience,
): Promise<{ x: number; y: number }> {
  const screen = element.closest('[style*="display: flex"]');
  const hasSlidIn = !screen || screen.matches('[data-was-tapped], [data-testid="drawer-modal"] *');
  const standsForMs = quickMs + (hasSlidIn ? 0 : slideMs);
  screen?.setAttribute('data-was-tapped', '');
  const look = () => {
    const { x, y, width, height } = element.getBoundingClientRect();
    return { x: x + width / 2, y: y + height / 2 };
  };
  let place = look();
  let since = performance.now();
  while (performance.now() - since < standsForMs) {
    await new Promise(requestAnimationFrame);
    const { x, y } = look();
    if (x !== place.x || y !== place.y) {
      place = { x, y };
      since = performance.now();
    }
  }
  return place;
}

/** Simulates a quick member, who taps an element as soon as it has stopped moving. */
export function createTouchInput(page: Page) {
  let count = 0;
  const find = (target: Locator | string | RegExp) =>
    typeof target === 'string' || target instanceof RegExp
      ? page.getByRole('button', { name: target, exact: true }).filter({ visible: true }).last()
      : target;
  const taps = async (target: Locator | string | RegExp) => {
    const button = find(target);
    await button.scrollIntoViewIfNeeded();
    const { x, y } = await button.evaluate(waitForStablePosition, {
      quickMs: QUICK_MS[count % QUICK_MS.length] ?? 0,
      slideMs: SLIDE_MS,
    });
    count += 1;
    await page.touchscreen.tap(x, y);
    return async (afterMs: number) => {
      await new Promise((resolve) => setTimeout(resolve, afterMs));
      await page.touchscreen.tap(x, y);
    };
  };
  return {
    taps,
    async tapsTwice(target: Locator | string | RegExp, afterMs = DOUBLE_TAP_MS) {
      const tapAgain = await taps(target);
      await tapAgain(afterMs);
    },
    /** Swipes on the payment card at the top. */
    async swipesLeft() {
      const phone = await page.context().newCDPSession(page);
      const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
        phone.send('Input.dispatchTouchEvent', { type, touchPoints });
      await touch('touchStart', { x: 330, y: 180 });
      for (let x = 310; x >= 50; x -= 20) {
        await touch('touchMove', { x, y: 180 });
      }
      await touch('touchEnd');
      await phone.detach();
    },
    async types(label: string, text: string) {
      await taps(page.getByLabel(label, { exact: true }).filter({ visible: true }).last());
      await page.keyboard.type(text, { delay: KEY_MS });
    },
  };
}
