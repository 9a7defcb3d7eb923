import { Hold } from './Hold';

test.each([
  [
    'a hold in full',
    { description: 'Check deposit', expires_at: '2024-03-05T23:30:00-05:00', amount: 15000 },
    { description: 'Check deposit', expiration: '3/5/2024', amount: '$150.00' },
  ],
  ['a hold without anything', {}, { description: undefined, expiration: undefined, amount: '' }],
  ['a hold that the bank calls temporary', { description: 'Temporary Hold' }, { description: undefined }],
  ['a negative hold', { amount: -1234 }, { amount: '-$12.34' }],
])('%s', (_name, record, shown) => {
  expect(Hold.deserialize({ id: '1', ...record }).displayData()).toMatchObject(shown);
});
