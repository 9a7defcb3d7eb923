/*
 * Checks the placement of notices from the top down, with plain numbers and no rendering. A room
 * is returned whole, and it ends 8 points before an obstacle or at the edge of the window.
 */
import { findBestRoom, findRoom, type Span } from './findRoom';

const WINDOW = { top: 20, bottom: 560 };
const FIELD = { top: 200, bottom: 250 };
const BUTTON = { top: 500, bottom: 550 };

test.each<[string, number, Span[], Span]>([
  ['with nothing in use, at the top', 100, [], WINDOW],
  ['above the button', 400, [BUTTON], { top: 20, bottom: 492 }],
  ['above a field, if they fit there', 172, [BUTTON, FIELD], { top: 20, bottom: 192 }],
  ['else between the field and the button', 173, [BUTTON, FIELD], { top: 258, bottom: 492 }],
  ['where most room is, if they fit nowhere', 300, [FIELD, BUTTON], { top: 258, bottom: 492 }],
  ['above a button that has to be scrolled to', 100, [{ top: 900, bottom: 950 }], WINDOW],
  ['below a button that was scrolled away', 100, [{ top: -90, bottom: -40 }], WINDOW],
])('notices stand %s', (_name, height, inUse, expected) => {
  // The heights 172 and 173 test the limit: the room above `FIELD` is 20–192, exactly 172 points,
  // so one point more moves the notice to 258–492.
  expect(findRoom(height, WINDOW, inUse)).toEqual(expected);
});

test.each<[string, number, Span[], Span]>([
  ['below the refused fields', 100, [FIELD, { top: 100, bottom: 180 }], { top: 258, bottom: 492 }],
  ['over the last of them, if it fits nowhere else', 150, [{ top: 300, bottom: 400 }, FIELD], { top: 20, bottom: 192 }],
  ['over them, if it fits nowhere else', 300, [FIELD], { top: 20, bottom: 492 }],
  [
    'at the top, if they are still to be scrolled there',
    100,
    [{ top: -90, bottom: 10 }, FIELD],
    { top: 20, bottom: 492 },
  ],
])('a notice about a refused form stands %s', (_name, height, refused, expected) => {
  // In the last case, a refused field ends at 10, above the window's top of 20. `findBestRoom`
  // then spares none of the refused fields, so the result 20–492 runs across `FIELD` although that
  // one is visible.
  expect(findBestRoom(height, WINDOW, [BUTTON], refused)).toEqual(expected);
});
