import type { Page } from '@playwright/test';

/** Height of a row in the home feed. */
const ROW_HEIGHT = 62;

/** Performance entry of the browser for elements that changed their position without scrolling or an animation. */
interface LayoutShift extends PerformanceEntry {
  hadRecentInput: boolean;
  sources: { node: Node | null; previousRect: DOMRect; currentRect: DOMRect }[];
}

declare global {
  interface Window {
    shifts: string[];
  }
}

/** Runs in the browser. Records visible text that moves by more than the height of a row. */
function watch(rowHeight: number): void {
  window.shifts = [];
  // Toasts may move, because they avoid covering other elements.
  const isNotice = (node: Node) =>
    [...document.querySelectorAll('[role=alert]')].some(
      (notice) => notice.contains(node) || notice.textContent === node.textContent,
    );
  const observer = new PerformanceObserver((list) => {
    for (const { hadRecentInput, sources } of list.getEntries() as LayoutShift[]) {
      for (const { node, previousRect, currentRect } of sources) {
        const distance = Math.round(currentRect.top - previousRect.top);
        // Elements outside the screen have no height, such as a drawer that is still opening.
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

/** Watches all pages for text that moves. Returns a function that lists the movements since its last call. */
export async function watchLayoutShifts(page: Page, textScale: number): Promise<() => Promise<string[]>> {
  await page.addInitScript(watch, ROW_HEIGHT * textScale);
  return () => page.evaluate(() => window.shifts.splice(0));
}
