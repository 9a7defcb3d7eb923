import type { JSHandle, Page } from '@playwright/test';
import { findNavigator, findStore, listFibers, listNewDrawers } from './walk.ts';

/** Text of a toast, with the length of the longest toast in the app. */
const NOTICE =
  'This notice is about a payment that may have gone out or not, so whoever reads it has to be able to read it to its very end.';

/** Runs in the browser. Focuses the first field of the current screen, if there is one. */
function editFirstField(): void {
  const fields = [...document.querySelectorAll<HTMLElement>('input:not([disabled], [readonly]), textarea')];
  fields.find((field) => !field.closest('[inert]') && field.checkVisibility({ visibilityProperty: true }))?.focus();
}

/** Runs in the browser. Lists the header buttons, balance, focused field and main button that the toast covers. */
function findCoveredByNotice(text: string): string[] {
  const notice = [...document.querySelectorAll('[role=alert]')].find(({ textContent }) => textContent?.includes(text));
  if (!notice) {
    return ['no notice appears'];
  }
  for (const animation of document.getAnimations()) {
    if (animation.effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY) {
      animation.finish();
    }
  }
  const isInSight = (element: Element) => {
    const { top, bottom, left, right, width } = element.getBoundingClientRect();
    const isShown =
      !element.closest('[inert], [aria-hidden=true]') && element.checkVisibility({ visibilityProperty: true });
    return isShown && width > 1 && bottom > 0 && top < innerHeight && right > 0 && left < innerWidth;
  };
  // Main buttons have a background colour, unlike text buttons.
  const isFilled = (element: Element) => !/transparent|, 0\)$/.test(getComputedStyle(element).backgroundColor);
  const topOf = (element: Element) => element.getBoundingClientRect().top;
  const [mainButton] = [...document.querySelectorAll('[role=button][aria-busy]')]
    .filter((button) => isInSight(button) && isFilled(button))
    .sort((one, other) => topOf(other) - topOf(one));
  // Excludes wide buttons, which are form fields that were scrolled to the top.
  const icons = [...document.querySelectorAll<HTMLElement>('button, [role=button]')].filter(
    (button) => topOf(button) < 56 && button.offsetWidth < innerWidth / 2,
  );
  const box = notice.getBoundingClientRect();
  // A tall toast may cover the balance, because there is no free space for it.
  const amounts = box.height < innerHeight / 3 ? document.querySelectorAll('[data-testid=headline-value]') : [];
  const head = [...icons, ...amounts].filter(isInSight);
  const field = document.activeElement?.matches('input, textarea') ? document.activeElement : undefined;
  return [...head, field, mainButton].flatMap((element) => {
    const used = element?.getBoundingClientRect();
    const isCovered = used && Math.min(used.bottom, box.bottom) - Math.max(used.top, box.top) > 1;
    const name = element?.getAttribute('aria-label') || element?.textContent || element?.getAttribute('data-testid');
    return isCovered ? `a notice covers "${name}"` : [];
  });
}

/** Time for new elements to reach their final position. */
const PATIENCE_MS = 3000;

/** Repeats a check until it finds no errors or the time is up. */
export async function retryUntilPassing(
  page: Page,
  look: () => Promise<string[]>,
  patienceMs = PATIENCE_MS,
): Promise<string[]> {
  const end = Date.now() + patienceMs;
  let found = await look();
  while (found.length > 0 && Date.now() < end) {
    await page.evaluate(() => new Promise(requestAnimationFrame));
    found = await look();
  }
  return found;
}

/** Returns what a toast covers while the first field has the focus. */
export async function inspectNotice(page: Page): Promise<string[]> {
  const store = await (await page.evaluateHandle(listFibers)).evaluateHandle(findStore);
  await page.evaluate(editFirstField);
  await store.evaluate(({ dispatch }, message) => {
    dispatch({ type: 'toasts/throw', payload: { id: 'walk', kind: 'info', message, timestamp: Date.now() } });
  }, NOTICE);
  const covered = await retryUntilPassing(page, () => page.evaluate(findCoveredByNotice, NOTICE));
  await store.evaluate(({ dispatch }) => {
    dispatch({ type: 'toasts/closeAll' });
  });
  return covered;
}

/** Runs in the browser. Returns the last button of the open drawer if it can't be scrolled into view. */
function findUnreachableButton(): string[] {
  const drawer = [...document.querySelectorAll('[data-testid=drawer-modal]')].at(-1);
  const button = [...(drawer?.querySelectorAll('button, [role=button]') ?? [])]
    .filter((each) => !each.closest('[inert], [aria-hidden=true]') && each.getBoundingClientRect().width > 1)
    .at(-1);
  if (!button) {
    return [];
  }
  for (let box = button.parentElement; box; box = box.parentElement) {
    if (/auto|scroll/.test(getComputedStyle(box).overflowY)) {
      const middleOf = ({ top, height }: DOMRect) => top + height / 2;
      box.scrollTop += middleOf(button.getBoundingClientRect()) - middleOf(box.getBoundingClientRect());
    }
  }
  const { left, bottom, width } = button.getBoundingClientRect();
  // Checks the bottom edge of the button, which scrolls into view last.
  const isReached = button.contains(document.elementFromPoint(left + width / 2, bottom - 2));
  return isReached ? [] : [`nobody reaches "${button.getAttribute('aria-label') || button.textContent}"`];
}

/** Opens the drawers of all components that aren't `known`. Returns the buttons that can't be scrolled into view. */
export async function inspectDrawers(
  page: Page,
  known: JSHandle<Set<unknown>>,
  see: (position: number) => Promise<void>,
): Promise<string[]> {
  const fibers = await page.evaluateHandle(listFibers);
  const navigator = await fibers.evaluateHandle(findNavigator);
  const drawers = await fibers.evaluateHandle(listNewDrawers, known);
  const count = await drawers.evaluate(({ length }) => length);
  const lost: string[] = [];
  for (let position = 0; position < count; position += 1) {
    await drawers.evaluate((list, index) => list[index]?.open(), position);
    await page.getByTestId('drawer-modal').waitFor();
    await see(position);
    lost.push(...(await retryUntilPassing(page, () => page.evaluate(findUnreachableButton))));
    await navigator.evaluate((each) => each.goBack());
    await page.getByTestId('drawer-modal').waitFor({ state: 'detached' });
  }
  return lost;
}
