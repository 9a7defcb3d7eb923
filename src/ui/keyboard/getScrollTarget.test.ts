import { type FocusedInput, getScrollTarget, type ScrolledContent, type ScrollTarget } from './getScrollTarget';

const VIEWPORT = { viewportHeight: 600 };

test.each<[string, Partial<FocusedInput>, Partial<ScrolledContent>, boolean, ScrollTarget]>([
  ['scrolls down to an input far below', { top: 500 }, {}, false, { scrollTo: 350, slideTo: 0 }],
  [
    'slides up by what a short content lacks',
    { top: 500 },
    { contentHeight: 700 },
    false,
    { scrollTo: 100, slideTo: -250 },
  ],
  ['only slides where nothing scrolls', { top: 500 }, { contentHeight: 550 }, false, { scrollTo: 0, slideTo: -350 }],
  ['only slides at the end of the content', { top: 1900 }, { offset: 1400 }, false, { scrollTo: 1400, slideTo: -350 }],
  ['scrolls up to an input above', { top: 400 }, { offset: 350 }, false, { scrollTo: 250, slideTo: 0 }],
  ['leaves an input near the top where it is', { top: 100 }, { offset: 300 }, false, { scrollTo: 0 }],
  ['slides down to it where that is allowed', { top: 100 }, { offset: 300 }, true, { scrollTo: 0, slideTo: 50 }],
  ['leaves an input that stands right', { top: 450 }, { offset: 300 }, false, { scrollTo: 300, slideTo: 0 }],
])('%s', (_name, input, content, canSlideDown, expected) => {
  const movement = getScrollTarget(
    { top: 0, wantedTop: 150, ...input },
    { offset: 0, contentHeight: 2000, ...VIEWPORT, ...content },
    canSlideDown,
  );
  expect(movement).toEqual(expected);
});
