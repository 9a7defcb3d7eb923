import { parseMessage } from './messageText';

const FEES = 'https://bank.example/fees';
const PHOTO = 'https://files.example/photo (1).jpg?Expires=1';

test.each([
  ['words alone', 'See you\n\nat noon (or [later])', 'See you\n\nat noon (or [later])', []],
  ['a photo alone', `[attachment](${PHOTO})`, '', [{ address: PHOTO, label: 'attachment' }]],
  [
    'a photo behind the words',
    `Like this\n\n [photo [2]](${PHOTO})\n`,
    'Like this',
    [{ address: PHOTO, label: 'photo [2]' }],
  ],
  [
    'links on lines of their own',
    `Please see\n[All fees](${FEES})\n[Visit us](${FEES}/visit)`,
    'Please see',
    [
      { address: FEES, label: 'All fees' },
      { address: `${FEES}/visit`, label: 'Visit us' },
    ],
  ],
  [
    'links amid the words',
    `It is $35 ([all fees](${FEES})). Or [write](HTTPS://bank.example/a_(b)).`,
    'It is $35 (all fees). Or write.',
    [
      { address: FEES, label: 'all fees' },
      { address: 'HTTPS://bank.example/a_(b)', label: 'write' },
    ],
  ],
  [
    'files with a single "(" in their names, beside other links',
    `[scan (1](https://files.example/scan (1.jpg?Expires=1)\n[a](${FEES}(1) and [b](${FEES})`,
    'a and b',
    [
      { address: 'https://files.example/scan (1.jpg?Expires=1', label: 'scan (1' },
      { address: `${FEES}(1`, label: 'a' },
      { address: FEES, label: 'b' },
    ],
  ],
  ['other addresses', '[call](tel:555) [a\nb](https://b.example)', '[call](tel:555) [a\nb](https://b.example)', []],
])('%s', (_name, body, words, links) => {
  expect(parseMessage(body)).toEqual({ words, links });
});
