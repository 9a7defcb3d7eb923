import type { Page } from '@playwright/test';

/** Of the home feed, as designed. */
const ROW_HEIGHT = 62;

/** The browser's own record of what it has drawn in another place than before. Neither scrolling nor animations count. */
interface LayoutShift extends PerformanceEntry {
  hadRecentInput: boolean;
  sources: { node: Node | null; previousRect: DOMRect; currentRect: DOMRect }[];
}

declare global {
  interface Window {
    shifts: string[];
  }
}

/** Runs in the page. Notes what moves by more than a row after it could be read and pressed. */
function watch(rowHeight: number): void {
  window.shifts = [];
  // They look for a place where they cover nothing.
  const isNotice = (node: Node) =>
    [...document.querySelectorAll('[role=alert]')].some(
      (notice) => notice.contains(node) || notice.textContent === node.textContent,
    );
  const observer = new PerformanceObserver((list) => {
    for (const { hadRecentInput, sources } of list.getEntries() as LayoutShift[]) {
      for (const { node, previousRect, currentRect } of sources) {
        const distance = Math.round(currentRect.top - previousRect.top);
        // What isn't on the screen has no height: a drawer that still rises comes from there.
        const isSeen = previousRect.height > 0 && currentRect.height > 0;
        const text = node?.isConnected && !isNotice(node) && node.textContent;
        if (!hadRecentInput && text && isSeen && Math.abs(distance) > rowHeight) {
          window.shifts.push(`"${text.slice(0, 60)}" moves by ${distance} while one reads it`);
        }
      }
    }
  });
  observer.observe({ type: 'layout-shift', buffered: true });
}

/** Watches every page from its start. Gives a function that tells what has moved since it was last asked. */
export async function watchLayoutShifts(page: Page, textScale: number): Promise<() => Promise<string[]>> {
  await page.addInitScript(watch, ROW_HEIGHT * textScale);
  return () => page.evaluate(() => window.shifts.splice(0));
}
