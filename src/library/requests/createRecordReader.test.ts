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

test('a proper record comes through as the very same object, with what nobody described', () => {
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
  expect(readCard(card)).toBe(card);
});

test.each([
  ['words in place of a number', { limit: 'five' }, {}],
  ['words in place of an amount', { balance: '$5' }, {}],
  ['a record in place of a text or number', { fee: {} }, {}],
  ['a number in place of a flag', { is_locked: 1 }, {}],
  ['a text in place of a list', { tags: 'home' }, {}],
  ['one entry of a list', { tags: ['home', {}] }, { tags: ['home'] }],
  ['a record without what it needs', { owner: {} }, {}],
  ['such a record in a list', { users: [{ name: null }, { name: 'Ada' }] }, { users: [{ name: 'Ada' }] }],
  ['a list in place of a record', { features: [] }, {}],
  ['one entry of a map', { limits: { daily: 5, weekly: 'all' } }, { limits: { daily: 5 } }],
])('%s is dropped alone', (_name, wrong, kept) => {
  expect(readCard({ id: '1', ...wrong })).toStrictEqual({ id: '1', ...kept });
});

test.each([
  ['an id', { id: 7 }, { id: '7' }],
  ['the id of another record', { holder: 0 }, { holder: '0' }],
  ['what is null', { tags: null }, { tags: undefined }],
  ['a text of digits', { tags: [5401] }, { tags: ['5401'] }],
  ['a number', { limit: '5' }, { limit: 5 }],
  ['an amount', { balance: '-500.00' }, { balance: -500 }],
])('%s has one form, whichever it came in', (_name, given, kept) => {
  expect(readCard({ id: '1', ...given })).toStrictEqual({ id: '1', ...kept });
});

test.each([undefined, null, {}])('a label that is %j is empty', (title) => {
  expect(createRecordReader<{ title: string }>({ title: 'label' })({ title })).toEqual({ title: '' });
});

test('an entry that is dropped is reported, and one that its reader puts in order is not', () => {
  const readWallet = createRecordReader<{ cards: Card[] }>({ cards: [(card) => ({ ...readCard(card) })] });
  jest.mocked(console.warn).mockClear();
  expect(readWallet({ cards: [{ id: '1' }] })).toEqual({ cards: [{ id: '1' }] });
  expect(console.warn).not.toHaveBeenCalled();
  expect(readWallet({ cards: [{ id: '1' }, {}] })).toEqual({ cards: [{ id: '1' }] });
  expect(console.warn).toHaveBeenCalledWith('A record arrived with an improper cards.');
});

test.each([undefined, null, 'card', [], {}, { id: null }, { id: {} }])('%j is refused', (value) => {
  expect(() => readCard(value)).toThrow();
});
