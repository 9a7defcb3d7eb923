/*
 * Tests which event URLs give an event. Metadata may be encoded once, twice or not at all, but
 * must be a JSON object. `type` and `moneyDesktop` are set by the parser and win over fields of
 * the same name in the metadata.
 */
import { parseMxEvent } from './parseMxEvent';

const encode = (metadata: unknown) => encodeURIComponent(JSON.stringify(metadata));
const PATH = 'connect/memberConnected';
/**
 * Reveals a needless second decoding: the "%" after the 5 would make it fail, and "100%25" would
 * otherwise turn into "100%".
 */
const BANK = { name: '5% & More 100%25 Bank' };

test.each<[string, address: string, metadata: object | undefined]>([
  ['with metadata returns an event', `${PATH}?metadata=${encode(BANK)}`, BANK],
  [
    'with metadata that was encoded twice returns an event',
    `${PATH}?metadata=${encodeURIComponent(encode(BANK))}`,
    BANK,
  ],
  [
    'with an unescaped & in its metadata returns the whole metadata',
    `${PATH}?metadata={"name":"A&B"}`,
    { name: 'A&B' },
  ],
  ['with metadata after another parameter returns an event', `${PATH}?id=1&metadata=${encode(BANK)}&z=1`, BANK],
  [
    'with a type in its metadata returns the type from the path',
    `${PATH}?metadata=${encode({ ...BANK, type: 'other', moneyDesktop: false })}`,
    BANK,
  ],
  ['without a query returns no event', PATH, undefined],
  ['with a string as its metadata returns no event', `${PATH}?metadata=${encode('hello')}`, undefined],
  ['with an array as its metadata returns no event', `${PATH}?metadata=${encode([BANK])}`, undefined],
  ['with an invalid encoding returns no event', `${PATH}?metadata=%7B%`, undefined],
  ['with very long invalid metadata returns no event', `${PATH}?metadata=${'%7B'.repeat(100_000)}`, undefined],
])('an event URL %s', (_name, address, metadata) => {
  const event = parseMxEvent(address);
  // Without an event both sides are undefined, so one comparison serves all rows.
  expect(event && JSON.parse(event.data)).toEqual(metadata && { ...metadata, type: PATH, moneyDesktop: true });
});
