import { parseMxEvent } from './parseMxEvent';

const encode = (metadata: unknown) => encodeURIComponent(JSON.stringify(metadata));
const PATH = 'connect/memberConnected';
const BANK = { name: '5% & More 100%25 Bank' };

test.each<[string, address: string, metadata: object | undefined]>([
  ['metadata', `${PATH}?metadata=${encode(BANK)}`, BANK],
  ['metadata that was encoded twice', `${PATH}?metadata=${encodeURIComponent(encode(BANK))}`, BANK],
  ['metadata with a bare &', `${PATH}?metadata={"name":"A&B"}`, { name: 'A&B' }],
  ['metadata behind another parameter', `${PATH}?id=1&metadata=${encode(BANK)}&z=1`, BANK],
  ['a type of its own', `${PATH}?metadata=${encode({ ...BANK, type: 'other', moneyDesktop: false })}`, BANK],
  ['no query', PATH, undefined],
  ['a text in place of a record', `${PATH}?metadata=${encode('hello')}`, undefined],
  ['a list in place of a record', `${PATH}?metadata=${encode([BANK])}`, undefined],
  ['a broken encoding', `${PATH}?metadata=%7B%`, undefined],
  ['a huge text', `${PATH}?metadata=${'%7B'.repeat(100_000)}`, undefined],
])('an address with %s', (_name, address, metadata) => {
  const event = parseMxEvent(address);
  expect(event && JSON.parse(event.data)).toEqual(metadata && { ...metadata, type: PATH, moneyDesktop: true });
});
