import { extractEventAndData } from './returnAddress';

test.each<[string, query: string, ReturnType<typeof extractEventAndData>]>([
  ['a new card', 'success?cardUuid=1a', { event: 'success', data: { message: '', cardUuid: '1a' } }],
  [
    'signs that also part the fields',
    'error?message=5%25%20%26%20more%3F=no',
    { event: 'error', data: { message: '5% & more?=no', cardUuid: '' } },
  ],
  [
    'everything encoded at once',
    'error%3Fmessage%3D5%25%20too%20much%26cardUuid%3D1a',
    { event: 'error', data: { message: '5% too much', cardUuid: '1a' } },
  ],
  ['no fields', 'error', { event: 'error', data: { message: '', cardUuid: '' } }],
  ['what nobody can decode', 'success?cardUuid=%E0%A4%A', { event: 'error', data: { message: '', cardUuid: '' } }],
])('an address of the page for new cards with %s', (_name, rest, read) => {
  expect(extractEventAndData(`com.add-card.vaf://${rest}`)).toEqual(read);
});
