import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { reuseEqualParts } from './reuseEqualParts';

const RENT = { id: 'rent', amount: -90000, tags: ['home'] };
const PAY = { id: 'pay', amount: 250000, tags: [] };

test.each<[string, kept: object, arrived: object, same: string[]]>([
  ['an equal map is the kept one', { RENT, PAY }, { RENT, PAY }, ['', 'RENT', 'PAY']],
  ['one changed record leaves the other', { RENT, PAY }, { RENT, PAY: { ...PAY, amount: 1 } }, ['RENT']],
  ['a record that is gone changes the map alone', { RENT, PAY }, { RENT }, ['RENT']],
  ['a member without a value is not an absent one', { RENT, PAY }, { RENT, OTHER: undefined }, ['RENT', 'OTHER']],
  ['another order is a change', { RENT, PAY }, { PAY, RENT }, ['PAY', 'RENT']],
  ['a new row moves a list, whose other rows stay', [RENT, PAY], [RENT, { id: 'new' }, PAY], ['0']],
])('%s', (_name, kept, arrived, same) => {
  const stored = reuseEqualParts(kept, structuredClone(arrived));
  expect(stored).toEqual(arrived);
  const members = Object.keys(arrived).filter((name) => Reflect.get(stored, name) === Reflect.get(kept, name));
  const names = [...(stored === kept ? [''] : []), ...members];
  expect(names).toEqual(same);
});

test('a reducer that stores an unchanged reply gives the state it was given', () => {
  const initialState: { byId: Record<string, typeof RENT> } = { byId: { rent: RENT } };
  const { reducer, actions } = createSlice({
    name: 'transactions',
    initialState,
    reducers: {
      receive(state, { payload }: PayloadAction<(typeof RENT)[]>) {
        state.byId = reuseEqualParts(state.byId, Object.fromEntries(payload.map((record) => [record.id, record])));
      },
    },
  });
  expect(reducer(initialState, actions.receive([structuredClone(RENT)]))).toBe(initialState);
});
