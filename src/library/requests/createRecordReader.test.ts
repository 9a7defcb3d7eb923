/*
 * Runs readers built from field descriptions on valid, partly wrong and unusable records. Except
 * for the label test, the tests use `readCard`, whose only required field is `id`, so a case can
 * break one optional field and show that the others survive.
 */
import type { Cents } from '../utils/money';
import { createRecordReader } from './createRecordReader';

interface Owner {
  name: string;
}

interface Card {
  id: string;
  holder?: string;
  limit?: number;
  balance?: Cents;
  fee?: string | number;
  is_locked?: boolean;
  tags?: string[];
  owner?: Owner;
  users?: Owner[];
  features?: Record<string, unknown>;
  limits?: Record<string, number>;
  details?: unknown;
}

const readOwner = createRecordReader<Owner>({ name: 'text' });
const readCard = createRecordReader<Card>({
  id: 'id',
  'holder?': 'id',
  'limit?': 'number',
  'balance?': 'amount',
  'fee?': 'text or number',
  'is_locked?': 'flag',
  'tags?': ['text'],
  'owner?': readOwner,
  'users?': [readOwner],
  'features?': 'record',
  'limits?': { '*': 'number' },
  'details?': 'anything',
});

test('a record reader returns a valid record as the same object, including its unknown fields', () => {
  const card = {
    id: '1',
    limit: 0,
    fee: '2.50',
    is_locked: false,
    tags: ['home'],
    owner: { name: 'Ada' },
    users: [{ name: 'Ada' }],
    features: {},
    limits: { daily: 5 },
    details: [],
    new_member: 1,
  };
  // `toBe` also covers the list and map fields: `readList` and `readMap` build new entries but
  // return the given object if none differs, so the record needs no copy.
  expect(readCard(card)).toBe(card);
});

test.each([
  ['text instead of a number', { limit: 'five' }, {}],
  ['text instead of an amount', { balance: '$5' }, {}],
  ['an object instead of text or a number', { fee: {} }, {}],
  ['a number instead of a boolean', { is_locked: 1 }, {}],
  ['text instead of a list', { tags: 'home' }, {}],
  ['an invalid entry of a list', { tags: ['home', {}] }, { tags: ['home'] }],
  ['a nested record without a required field', { owner: {} }, {}],
  ['an invalid record in a list', { users: [{ name: null }, { name: 'Ada' }] }, { users: [{ name: 'Ada' }] }],
  ['a list instead of an object', { features: [] }, {}],
  ['an invalid value in a map', { limits: { daily: 5, weekly: 'all' } }, { limits: { daily: 5 } }],
])('%s is dropped, and the rest of the record is kept', (_name, wrong, kept) => {
  // `toStrictEqual` tells a removed key from one that holds undefined. For example, 'five' isn't
  // numeric, so `limit` is left out of the copy.
  expect(readCard({ id: '1', ...wrong })).toStrictEqual({ id: '1', ...kept });
});

test.each([
  ['a numeric id to text', { id: 7 }, { id: '7' }],
  ['the numeric id of another record to text', { holder: 0 }, { holder: '0' }],
  ['null to undefined', { tags: null }, { tags: undefined }],
  ['a number in a list of text to text', { tags: [5401] }, { tags: ['5401'] }],
  ['numeric text to a number', { limit: '5' }, { limit: 5 }],
  ['numeric text to an amount', { balance: '-500.00' }, { balance: -500 }],
])('a record reader converts %s', (_name, given, kept) => {
  // Here null must leave the key in place with the value undefined, which `toStrictEqual` checks
  // too. The holder 0 becomes '0' because only null and undefined count as missing, not other
  // falsy values.
  expect(readCard({ id: '1', ...given })).toStrictEqual({ id: '1', ...kept });
});

test.each([undefined, null, {}])('a label field with the value %j becomes an empty text', (title) => {
  // `{}` fails the text check, and the other two values are never read. A label then becomes an
  // empty text before the check for required fields could throw.
  expect(createRecordReader<{ title: string }>({ title: 'label' })({ title })).toEqual({ title: '' });
});

test('a record reader logs a warning if it drops a list entry, but not if it only copies one', () => {
  // The spread gives each card a new identity, so `readList` returns a new array even if nothing
  // was dropped. The reader is created in this test because it reports a field only once.
  const readWallet = createRecordReader<{ cards: Card[] }>({ cards: [(card) => ({ ...readCard(card) })] });
  // `jest.mocked` only changes the type, so `console.warn` must already be a mock function.
  // Clearing it removes the calls of earlier tests.
  jest.mocked(console.warn).mockClear();
  expect(readWallet({ cards: [{ id: '1' }] })).toEqual({ cards: [{ id: '1' }] });
  expect(console.warn).not.toHaveBeenCalled();
  // `{}` has no id, so `readCard` throws and one of two entries remains. The lower count triggers
  // the warning.
  expect(readWallet({ cards: [{ id: '1' }, {}] })).toEqual({ cards: [{ id: '1' }] });
  expect(console.warn).toHaveBeenCalledWith('The field "cards" of a record is invalid.');
});

test.each([undefined, null, 'card', [], {}, { id: null }, { id: {} }])(
  'a record reader throws an error for %j',
  (value) => {
    expect(() => readCard(value)).toThrow();
  },
);
