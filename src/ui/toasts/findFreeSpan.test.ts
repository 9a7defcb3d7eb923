/*
 * Checks toast placement with plain numbers, without rendering. `findFreeSpan` looks for a gap
 * between obstacles, `findBestSpan` gives up optional obstacles until a gap is high enough, and
 * `positionToasts` cuts the gaps to the height of each toast. In the first two tables, an expected
 * edge is either an edge of the window or 8 points away from an obstacle.
 */
import { findBestSpan, findFreeSpan, positionToasts, type Span } from './findFreeSpan';

const WINDOW = { top: 20, bottom: 560 };
const FIELD = { top: 200, bottom: 250 };
const BUTTON = { top: 500, bottom: 550 };

test.each<[string, number, Span[], Span]>([
  ['at the bottom if there are no elements to avoid', 100, [], WINDOW],
  ['above the main button', 242, [FIELD, BUTTON], { top: 258, bottom: 492 }],
  ['above a field if they fit nowhere else', 172, [{ top: 200, bottom: 400 }, BUTTON], { top: 20, bottom: 192 }],
  ['in the largest free space if they fit nowhere', 300, [FIELD, BUTTON], { top: 258, bottom: 492 }],
  ['at the bottom if the main button is below the visible area', 100, [{ top: 900, bottom: 950 }], WINDOW],
  ['at the bottom if the main button is above the visible area', 100, [{ top: -90, bottom: -40 }], WINDOW],
  ['below the main button of a short form', 100, [FIELD, { top: 300, bottom: 350 }], { top: 358, bottom: 560 }],
])('toasts are placed %s', (_name, height, inUse, expected) => {
  // The result is the whole gap, not a part of size `height`. With obstacles at 200–400 and
  // 500–550, the gaps from the bottom up measure 2, 84 and 172 points, so a height of 172 just
  // fits into the topmost.
  expect(findFreeSpan(height, WINDOW, inUse)).toEqual(expected);
});

const DRAWER = { top: 400, bottom: 560 };
const TALL_DRAWER = { top: 60, bottom: 560 };

test.each<[string, number, Span[], Span]>([
  [
    'between the invalid fields and the main button',
    100,
    [FIELD, { top: 100, bottom: 180 }],
    { top: 258, bottom: 492 },
  ],
  [
    'over the lowest invalid field if it fits nowhere else',
    180,
    [{ top: 300, bottom: 400 }, FIELD],
    { top: 258, bottom: 492 },
  ],
  ['over all invalid fields if it fits nowhere else', 300, [FIELD], { top: 20, bottom: 492 }],
  ['above a short drawer', 150, [DRAWER, { top: 420, bottom: 440 }], { top: 20, bottom: 392 }],
  ['in a tall drawer, below the invalid field', 150, [TALL_DRAWER, FIELD], { top: 258, bottom: 492 }],
])('a toast is placed %s', (_name, height, wanted, expected) => {
  // Wanted spans are given up in order of their `bottom`, lowest on the screen first. At height
  // 180, sparing both fields leaves at most 172 points; without 300–400, the gap 258–492 opens.
  // `TALL_DRAWER` ends below `FIELD`, so it is given up first.
  expect(findBestSpan(height, WINDOW, [BUTTON], wanted)).toEqual(expected);
});

test.each<[string, number[], Span[], Span[]?]>([
  [
    'above the first toast',
    [50, 100],
    [
      { top: 442, bottom: 492 },
      { top: 334, bottom: 434 },
    ],
  ],
  [
    'further up if it doesn’t fit directly above the first toast',
    [150, 100],
    [
      { top: 342, bottom: 492 },
      { top: 92, bottom: 192 },
    ],
  ],
  [
    'over the first toast if it fits nowhere else',
    [200, 200],
    [
      { top: 292, bottom: 492 },
      { top: 292, bottom: 492 },
    ],
  ],
  [
    'over the first toast rather than over an amount',
    [234, 160],
    [
      { top: 258, bottom: 492 },
      { top: 332, bottom: 492 },
    ],
    [{ top: 30, bottom: 80 }],
  ],
])('a second toast does not move the first, and is placed %s', (_name, heights, expected, wanted = []) => {
  // In the last case, the second toast would fit at 32–192, but only by hiding the wanted span
  // 30–80. Covering the first toast at 332–492 hides no wanted span, so that place wins.
  expect(positionToasts(heights, WINDOW, [FIELD, BUTTON], wanted)).toEqual(expected);
});
