/*
 * Runs extractEventAndData on a table of URL endings, each added to the result prefix. The rows
 * cover values encoded singly, a URL encoded as a whole, missing parameters and a broken encoding.
 */
import { extractEventAndData } from './returnAddress';

// In the last row the final escape is incomplete, so decoding throws and even a success event is
// read as an error.
test.each<[string, query: string, ReturnType<typeof extractEventAndData>]>([
  [
    'with a card id returns a success event',
    'success?cardUuid=1a',
    { event: 'success', data: { message: '', cardUuid: '1a' } },
  ],
  [
    'with encoded separators in a value returns the whole value',
    'error?message=5%25%20%26%20more%3F=no',
    { event: 'error', data: { message: '5% & more?=no', cardUuid: '' } },
  ],
  [
    'that is encoded as a whole returns all values',
    'error%3Fmessage%3D5%25%20too%20much%26cardUuid%3D1a',
    { event: 'error', data: { message: '5% too much', cardUuid: '1a' } },
  ],
  ['without parameters returns empty values', 'error', { event: 'error', data: { message: '', cardUuid: '' } }],
  [
    'with an invalid encoding returns an error event',
    'success?cardUuid=%E0%A4%A',
    { event: 'error', data: { message: '', cardUuid: '' } },
  ],
])('a result URL %s', (_name, rest, read) => {
  expect(extractEventAndData(`com.add-card.vaf://${rest}`)).toEqual(read);
});
