import type { JSHandle, Page } from '@playwright/test';
import { findNavigator, findStore, listFibers, listNewDrawers } from './walk.ts';

/** As long as the longest of the application's own, and in nobody's language but this one. */
const NOTICE =
  'This notice is about a payment that may have gone out or not, so whoever reads it has to be able to read it to its very end.';

/** Runs in the page. Puts the cursor into the first field of the screen in front, if it has any. */
function editFirstField(): void {
  const fields = [...document.querySelectorAll<HTMLElement>('input:not([disabled], [readonly]), textarea')];
  fields.find((field) => !field.closest('[inert]') && field.checkVisibility({ visibilityProperty: true }))?.focus();
}

/** Runs in the page. The head's buttons, a balance, the field that is being edited and the main button, where the notice lies over them. */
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
  // Of the buttons, only the filled ones tell whether they are busy.
  const isFilled = (element: Element) => !/transparent|, 0\)$/.test(getComputedStyle(element).backgroundColor);
  const topOf = (element: Element) => element.getBoundingClientRect().top;
  const [mainButton] = [...document.querySelectorAll('[role=button][aria-busy]')]
    .filter((button) => isInSight(button) && isFilled(button))
    .sort((one, other) => topOf(other) - topOf(one));
  // A field that was scrolled up there is wider than any of them.
  const icons = [...document.querySelectorAll<HTMLElement>('button, [role=button]')].filter(
    (button) => topOf(button) < 56 && button.offsetWidth < innerWidth / 2,
  );
  const box = notice.getBoundingClientRect();
  // One that takes so much can't be read whole beside all else.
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

/** What appears may take a moment to find its place. */
const PATIENCE_MS = 3000;

/** Gives what is still wrong after that. */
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

/** Raises a notice while the first field of the screen is being edited. */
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

/** Runs in the page. The last button of the open drawer, if no finger gets to it however it scrolls. */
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
  // Its lower edge is the last to come.
  const isReached = button.contains(document.elementFromPoint(left + width / 2, bottom - 2));
  return isReached ? [] : [`nobody reaches "${button.getAttribute('aria-label') || button.textContent}"`];
}

/**
 * Opens all drawers of the screen that stand in nobody's `known` components yet, and tells whose last button can't be
 * reached. `see` waits until a drawer stands.
 */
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
