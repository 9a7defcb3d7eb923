/*
 * Runs `parseMessage` on a table of message bodies. A row gives its name, the body, the words that
 * should remain and the links in their order of appearance.
 */
import { parseMessage } from './messageText';

const FEES = 'https://bank.example/fees';
/**
 * With its space and pair of brackets, this URL would be cut off after "photo (1" by a pattern
 * that stops at the first ")".
 */
const PHOTO = 'https://files.example/photo (1).jpg?Expires=1';

// Whitespace counts too: "Like this", a blank line and a photo become "Like this", but the blank
// line between two pieces of text stays.
test.each([
  ['text without links', 'See you\n\nat noon (or [later])', 'See you\n\nat noon (or [later])', []],
  ['a photo without text', `[attachment](${PHOTO})`, '', [{ address: PHOTO, label: 'attachment' }]],
  [
    'text followed by a photo',
    `Like this\n\n [photo [2]](${PHOTO})\n`,
    'Like this',
    [{ address: PHOTO, label: 'photo [2]' }],
  ],
  [
    'links on separate lines',
    `Please see\n[All fees](${FEES})\n[Visit us](${FEES}/visit)`,
    'Please see',
    [
      { address: FEES, label: 'All fees' },
      { address: `${FEES}/visit`, label: 'Visit us' },
    ],
  ],
  [
    'links within a sentence',
    `It is $35 ([all fees](${FEES})). Or [write](HTTPS://bank.example/a_(b)).`,
    'It is $35 (all fees). Or write.',
    [
      { address: FEES, label: 'all fees' },
      { address: 'HTTPS://bank.example/a_(b)', label: 'write' },
    ],
  ],
  [
    'URLs with an unclosed "(", beside other links',
    `[scan (1](https://files.example/scan (1.jpg?Expires=1)\n[a](${FEES}(1) and [b](${FEES})`,
    'a and b',
    [
      { address: 'https://files.example/scan (1.jpg?Expires=1', label: 'scan (1' },
      { address: `${FEES}(1`, label: 'a' },
      { address: FEES, label: 'b' },
    ],
  ],
  [
    'unsupported links, which stay text',
    '[call](tel:555) [a\nb](https://b.example)',
    '[call](tel:555) [a\nb](https://b.example)',
    [],
  ],
])('parses %s', (_name, body, words, links) => {
  expect(parseMessage(body)).toEqual({ words, links });
});
