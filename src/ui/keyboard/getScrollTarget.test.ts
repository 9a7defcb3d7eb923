/*
 * Checks the split between scrolling and sliding in `getScrollTarget` with a table of cases. Each
 * row overrides only the values that matter to it, and the test body supplies the rest.
 */
import { type FocusedInput, getScrollTarget, type ScrolledContent, type ScrollTarget } from './getScrollTarget';

const VIEWPORT = { viewportHeight: 600 };

test.each<[string, Partial<FocusedInput>, Partial<ScrolledContent>, boolean, ScrollTarget]>([
  ['scrolls down to an input far below its target position', { top: 500 }, {}, false, { scrollTo: 350, slideTo: 0 }],
  [
    'scrolls to the end and slides the view up by the rest if the content is too short',
    { top: 500 },
    { contentHeight: 700 },
    false,
    { scrollTo: 100, slideTo: -250 },
  ],
  [
    'only slides the view if the content is too short to scroll',
    { top: 500 },
    { contentHeight: 550 },
    false,
    { scrollTo: 0, slideTo: -350 },
  ],
  [
    'only slides the view if the content is scrolled to its end',
    { top: 1900 },
    { offset: 1400 },
    false,
    { scrollTo: 1400, slideTo: -350 },
  ],
  [
    'scrolls up to an input above its target position',
    { top: 400 },
    { offset: 350 },
    false,
    { scrollTo: 250, slideTo: 0 },
  ],
  ['does not slide the view down to an input near the top', { top: 100 }, { offset: 300 }, false, { scrollTo: 0 }],
  [
    'slides the view down to an input near the top if `canSlideDown` is true',
    { top: 100 },
    { offset: 300 },
    true,
    { scrollTo: 0, slideTo: 50 },
  ],
  [
    'does not move an input at its target position',
    { top: 450 },
    { offset: 300 },
    false,
    { scrollTo: 300, slideTo: 0 },
  ],
])('getScrollTarget %s', (_name, input, content, canSlideDown, expected) => {
  // By default the input should end up 150 below the top of the visible area, and the largest
  // offset is 2000 - 600 = 1400. For a top of 500 and a content height of 700, the input has to
  // rise by 350, scrolling gives only 100, and the slide makes up the other -250.
  const movement = getScrollTarget(
    { top: 0, wantedTop: 150, ...input },
    { offset: 0, contentHeight: 2000, ...VIEWPORT, ...content },
    canSlideDown,
  );
  // `toEqual` treats a missing `slideTo` like an undefined one, and both mean that the view stays
  // where it is.
  expect(movement).toEqual(expected);
});
