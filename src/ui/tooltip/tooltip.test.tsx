/*
 * Checks the side, offset and maximum width of the bubble for icons in both halves of the window
 * and near its bottom edge.
 */
import { getBubblePosition } from './getBubblePosition';

const WINDOW = { width: 390, height: 844 };

// The x of 181 is the exact boundary: 181 + 14 = 195, which is half of 390.
test.each([
  ['in the left half of the window extends to the right', { x: 100, y: 200 }, 60, { left: 93, top: 200 }, 270],
  ['in the right half of the window extends to the left', { x: 181, y: 200 }, 60, { right: 188, top: 200 }, 175],
  ['near the bottom is below its icon until its height is known', { x: 100, y: 800 }, 0, { left: 93, top: 800 }, 270],
  ['near the bottom is above its icon once its height is known', { x: 100, y: 800 }, 60, { left: 93, bottom: 59 }, 270],
])('a tooltip %s', (_name, anchor, height, position, maxWidth) => {
  expect(getBubblePosition(anchor, height, WINDOW)).toMatchObject({ position, maxWidth });
});
