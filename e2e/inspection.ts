import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Page } from '@playwright/test';
import type axe from 'axe-core';
import { retryUntilPassing } from './reach.ts';

const AXE = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

/** Minimum size of a touch target, in points. */
const FINGER = 44;

/** Runs in the browser. Finds small or covered touch targets, and text that is cut off or outside the screen. */
function findLayoutErrors(finger: number): string[] {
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
  const overlap = (one: DOMRect, other: DOMRect) =>
    Math.min(one.right, other.right) - Math.max(one.left, other.left) > 3 &&
    Math.min(one.bottom, other.bottom) - Math.max(one.top, other.top) > 3;
  /**
   * True if text overlaps an icon of its button. The measured width of truncated text includes the hidden part, so the
   * element must overlap the icon as well.
   */
  const isUnderIcon = (element: Element, text: DOMRect) =>
    [...(element.closest('button, [role=button]')?.querySelectorAll('svg') ?? [])].some((icon) => {
      const box = icon.getBoundingClientRect();
      return isShown(icon) && overlap(text, box) && overlap(element.getBoundingClientRect(), box);
    });
  // Text in a row of tabs may be outside the screen, because the row can be scrolled.
  const isInsideRow = (element: Element) => Boolean(element.closest('[role=tablist]'));

  /** Returns what covers the centre of an element after scrolling to it. */
  const findCover = (element: Element) => {
    let scroller = element.parentElement;
    while (scroller && !/auto|scroll/.test(getComputedStyle(scroller).overflowY)) {
      scroller = scroller.parentElement;
    }
    const middleOf = ({ top, height }: DOMRect) => top + height / 2;
    const before = scroller?.scrollTop ?? 0;
    if (scroller) {
      scroller.scrollTop += middleOf(element.getBoundingClientRect()) - middleOf(scroller.getBoundingClientRect());
    }
    const box = element.getBoundingClientRect();
    const hit = document.elementFromPoint(box.left + box.width / 2, middleOf(box));
    if (scroller) {
      scroller.scrollTop = before;
    }
    // Drawers and toasts may cover other elements, and the parts of a form field overlap by design.
    const isMeant = hit?.closest('[data-testid=drawer-modal], [role=alert]') || element.parentElement?.contains(hit);
    return !hit || isMeant || hit.contains(element) ? undefined : hit;
  };
  /** Text that must not wrap: words, phone numbers, and numbers with their sign or dash, such as "- 0013". */
  const UNBREAKABLE = /\p{L}+|\(\d{3}\)\s[\d-]+|(?:- |(?<!\S)[-−+$]+)?\d[\d.,]*/gu;
  const findBroken = (node: Node) => {
    const range = document.createRange();
    const countLines = () => new Set(Array.from(range.getClientRects(), ({ top }) => Math.round(top))).size;
    range.selectNodeContents(node);
    if (countLines() < 2) {
      return undefined;
    }
    return [...(node.textContent ?? '').matchAll(UNBREAKABLE)].find(({ 0: { length }, index }) => {
      range.setStart(node, index);
      range.setEnd(node, index + length);
      return countLines() > 1;
    })?.[0];
  };
  /** True if text is truncated although there is space for it, or although a press can't show the full text. */
  const isShortened = (element: Element) => {
    const { textOverflow, webkitLineClamp } = getComputedStyle(element);
    const { scrollWidth, clientWidth, scrollHeight, clientHeight } = element;
    const isCut =
      (textOverflow === 'ellipsis' && scrollWidth > clientWidth + 1) ||
      (webkitLineClamp !== 'none' && scrollHeight > clientHeight + 3);
    const box = element.parentElement;
    const room = (sides: CSSStyleDeclaration, kind: 'margin' | 'padding') =>
      Number.parseFloat(sides[`${kind}Left`]) + Number.parseFloat(sides[`${kind}Right`]);
    const hasRoom =
      box &&
      getComputedStyle(box).flexDirection === 'column' &&
      box.clientWidth - room(getComputedStyle(box), 'padding') - room(getComputedStyle(element), 'margin') >
        clientWidth + 1;
    return isCut && (hasRoom || !element.closest(pressable));
  };

  const misfits: string[] = [];
  for (const element of document.querySelectorAll(pressable)) {
    // Skips links within a text, which are only as high as their line.
    if (
      !isShown(element) ||
      element.closest('[inert], [aria-hidden=true]') ||
      getComputedStyle(element).display === 'inline' ||
      // Phones use a native switch, which is larger than that of the browser.
      element.getAttribute('role') === 'switch'
    ) {
      continue;
    }
    const boxes = [element, ...element.querySelectorAll('*')].map((each) => each.getBoundingClientRect());
    // Rounded, because elements that are being animated have fractional positions.
    const width = Math.round(Math.max(...boxes.map((box) => box.right)) - Math.min(...boxes.map((box) => box.left)));
    const height = Math.round(Math.max(...boxes.map((box) => box.bottom)) - Math.min(...boxes.map((box) => box.top)));
    if (width < finger || height < finger) {
      misfits.push(`${describe(element)} takes touches on ${width} by ${height}`);
    }
    if (element instanceof HTMLTextAreaElement && !element.value && element.scrollHeight > element.clientHeight + 3) {
      misfits.push(`${describe(element)} is lower than its first line`);
    }
    const cover = findCover(element);
    if (cover) {
      misfits.push(`${describe(element)} is covered by ${describe(cover)}`);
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
    if (isUnderIcon(element, text)) {
      misfits.push(`${describe(element)} runs under an icon`);
    }
    const broken = findBroken(texts.currentNode);
    if (broken) {
      misfits.push(`${describe(element)} breaks "${broken}" in two`);
    }
    if (isShortened(element)) {
      misfits.push(`${describe(element)} is shortened, and nothing tells the rest`);
    }
    for (let box: Element | null = element; box; box = box.parentElement) {
      const { overflowX, overflowY, textOverflow } = getComputedStyle(box);
      // Text in a scrollable element can be scrolled into view.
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

/** Maximum duration of a fade animation, during which the contrast is too low. */
const FADE_MS = 1000;

interface Inspection extends axe.RunOptions {
  /** Minimum contrast ratio by text colour. */
  designed?: Record<string, number>;
}

const COLOR_RULES = ['color-contrast', 'link-in-text-block'];

const OTHER_RULES: Inspection = {
  runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'],
  rules: {
    ...Object.fromEntries(COLOR_RULES.map((rule) => [rule, { enabled: false }])),
    // Current browsers make scrollable elements focusable by default.
    'scrollable-region-focusable': { enabled: false },
    // A button's description is inside the button, but isn't part of its name.
    'label-content-name-mismatch': { enabled: false },
  },
};

/** Contrast ratios below the standard that the design accepts: grey text on a pale background, and green on white. */
const DESIGNED_CONTRASTS: Record<string, number> = { '#6c6c6c': 4.3, '#37b374': 2.6 };

/** Runs in the browser, after axe-core has been loaded. */
async function findViolations({ designed = {}, ...options }: Inspection): Promise<string[]> {
  const { axe: checker } = window as unknown as { axe: typeof axe };
  const { violations } = await checker.run(document, { resultTypes: ['violations'], ...options });
  return violations.flatMap(({ id, impact, nodes }) =>
    nodes
      .filter(({ any: [check] }) => !(check?.data?.contrastRatio >= (designed[check?.data?.fgColor] ?? Infinity)))
      .map(({ html, any }) => `${id} (${impact}): ${html.slice(0, 200)} ${any[0]?.message ?? ''}`),
  );
}

/**
 * Runs in the browser. Hides empty transparent elements, because axe-core can't determine the colours below them.
 * Returns a function that shows them again.
 */
function hideClearLayers(): () => void {
  const hidden = new Map<Node, () => void>();
  // Starts with the innermost elements, because an element is only empty if all its children are hidden.
  for (const layer of [...document.querySelectorAll<HTMLElement>('div, input, textarea')].reverse()) {
    const isEmpty = [...layer.childNodes].every((child) => hidden.has(child)) && !('value' in layer && layer.value);
    const { backgroundColor, backgroundImage } = getComputedStyle(layer);
    if (isEmpty && backgroundImage === 'none' && backgroundColor.endsWith(', 0)')) {
      const { opacity } = layer.style;
      // Hiding a field with `display` or `visibility` would remove its focus.
      layer.style.opacity = '0';
      hidden.set(layer, () => {
        layer.style.opacity = opacity;
      });
    }
  }
  return () => {
    for (const show of hidden.values()) {
      show();
    }
  };
}

async function inspectColors(page: Page): Promise<string[]> {
  const showAgain = await page.evaluateHandle(hideClearLayers);
  const found = await page.evaluate(findViolations, { runOnly: COLOR_RULES, designed: DESIGNED_CONTRASTS });
  await showAgain.evaluate((show) => show());
  return found;
}

/** Returns the accessibility violations and layout errors of the current page. */
export async function inspect(page: Page): Promise<string[]> {
  if (!(await page.evaluate(() => 'axe' in window))) {
    await page.evaluate(AXE);
  }
  return [
    ...(await page.evaluate(findViolations, OTHER_RULES)),
    ...(await retryUntilPassing(page, () => inspectColors(page), FADE_MS)),
    ...(await page.evaluate(findLayoutErrors, FINGER)),
  ];
}
