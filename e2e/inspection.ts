import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Page } from '@playwright/test';
import type axe from 'axe-core';

const AXE = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

/** What a finger needs, in points. */
const FINGER = 44;

/** Runs in the page. What is too small to press, clipped, or drawn beyond the edge of the screen. */
function findMisfits(finger: number): string[] {
  const pressable =
    'button, input, textarea, a[href], [tabindex="0"], [role=button], [role=link], [role=checkbox], [role=radio], [role=tab], [role=menuitem], [role=combobox]';
  const describe = (element: Element) =>
    `${element.getAttribute('role') ?? element.tagName.toLowerCase()} "${(
      element.getAttribute('aria-label') || element.textContent || element.getAttribute('data-testid') || ''
    ).slice(0, 60)}"`;
  const isShown = (element: Element) => {
    const { left, right, width, height } = element.getBoundingClientRect();
    return (
      width > 1 && height > 1 && right > 0 && left < innerWidth && element.checkVisibility({ visibilityProperty: true })
    );
  };
  // Tabs that don't fit beside each other can be pushed along.
  const isInsideRow = (element: Element) => Boolean(element.closest('[role=tablist]'));

  const misfits: string[] = [];
  for (const element of document.querySelectorAll(pressable)) {
    // A link inside a text is as high as its line.
    if (!isShown(element) || element.closest('[inert]') || getComputedStyle(element).display === 'inline') {
      continue;
    }
    const boxes = [element, ...element.querySelectorAll('*')].map((each) => each.getBoundingClientRect());
    const width = Math.max(...boxes.map((box) => box.right)) - Math.min(...boxes.map((box) => box.left));
    const height = Math.max(...boxes.map((box) => box.bottom)) - Math.min(...boxes.map((box) => box.top));
    if (width < finger || height < finger) {
      misfits.push(`${describe(element)} takes touches on ${Math.round(width)} by ${Math.round(height)}`);
    }
  }
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const element = texts.currentNode.parentElement;
    if (!element || !texts.currentNode.textContent?.trim() || !isShown(element) || isInsideRow(element)) {
      continue;
    }
    const range = document.createRange();
    range.selectNodeContents(texts.currentNode);
    const text = range.getBoundingClientRect();
    if (text.right > innerWidth + 1 || text.left < -1) {
      misfits.push(`${describe(element)} reaches beyond the edge of the screen`);
    }
    for (let box: Element | null = element; box; box = box.parentElement) {
      const { overflowX, overflowY, textOverflow } = getComputedStyle(box);
      // What a member can scroll to isn't lost.
      if (/auto|scroll/.test(overflowX + overflowY)) {
        break;
      }
      const edge = box.getBoundingClientRect();
      const isCutAcross = overflowX === 'hidden' && textOverflow !== 'ellipsis' && text.right > edge.right + 1;
      const isCutBelow = overflowY === 'hidden' && (text.bottom > edge.bottom + 3 || text.top < edge.top - 3);
      if (edge.height > 1 && (isCutAcross || isCutBelow)) {
        misfits.push(`${describe(element)} is cut off`);
        break;
      }
    }
  }
  return misfits;
}

/** What a member would stumble over on the page as it stands, with or without a screen reader. */
export async function inspect(page: Page): Promise<string[]> {
  if (!(await page.evaluate(() => 'axe' in window))) {
    await page.evaluate(AXE);
  }
  const violations = await page.evaluate(async () => {
    const { axe: checker } = window as unknown as { axe: typeof axe };
    const { violations: found } = await checker.run(document, {
      resultTypes: ['violations'],
      runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'],
    });
    return found.flatMap(({ id, impact, nodes }) =>
      nodes.map(({ html, any }) => `${id} (${impact}): ${html.slice(0, 200)} ${any[0]?.message ?? ''}`),
    );
  });
  return [...violations, ...(await page.evaluate(findMisfits, FINGER))];
}
