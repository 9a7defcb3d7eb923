import { getBubblePosition } from './getBubblePosition';

const WINDOW = { width: 390, height: 844 };

test.each([
  ['left half', { x: 100, y: 200 }, 60, { left: 93, top: 200 }, 270],
  ['right half', { x: 181, y: 200 }, 60, { right: 188, top: 200 }, 175],
  ['low, unmeasured', { x: 100, y: 800 }, 0, { left: 93, top: 800 }, 270],
  ['low, measured', { x: 100, y: 800 }, 60, { left: 93, bottom: 59 }, 270],
])('a bubble for an icon in the place "%s"', (_name, anchor, height, position, maxWidth) => {
  expect(getBubblePosition(anchor, height, WINDOW)).toMatchObject({ position, maxWidth });
});
