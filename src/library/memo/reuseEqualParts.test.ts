/*
 * Checks which parts of a stored value keep their reference when new data arrives, first with
 * plain values and then inside a reducer. In the table, `same` lists the members that are
 * identical to the stored ones, and `''` stands for the whole value.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { reuseEqualParts } from './reuseEqualParts';

const RENT = { id: 'rent', amount: -90000, tags: ['home'] };
const PAY = { id: 'pay', amount: 250000, tags: [] };

test.each<[string, kept: object, arrived: object, same: string[]]>([
  ['an equal object is replaced by the stored one', { RENT, PAY }, { RENT, PAY }, ['', 'RENT', 'PAY']],
  [
    'an entry keeps its reference if another entry changes',
    { RENT, PAY },
    { RENT, PAY: { ...PAY, amount: 1 } },
    ['RENT'],
  ],
  ['an entry keeps its reference if another entry is removed', { RENT, PAY }, { RENT }, ['RENT']],
  ['an undefined property differs from a missing one', { RENT, PAY }, { RENT, OTHER: undefined }, ['RENT', 'OTHER']],
  ['a different order of the keys is a change', { RENT, PAY }, { PAY, RENT }, ['PAY', 'RENT']],
  [
    'a list entry keeps its reference if another entry is inserted after it',
    [RENT, PAY],
    [RENT, { id: 'new' }, PAY],
    ['0'],
  ],
])('%s', (_name, kept, arrived, same) => {
  // The clone shares no object with `kept`, so an identical object in the result must be the
  // stored one.
  const stored = reuseEqualParts(kept, structuredClone(arrived));
  expect(stored).toEqual(arrived);
  // A name that is missing in `kept` reads as undefined there, which is why `OTHER` counts as the
  // same although the whole object is new.
  const members = Object.keys(arrived).filter((name) => Reflect.get(stored, name) === Reflect.get(kept, name));
  const names = [...(stored === kept ? [''] : []), ...members];
  expect(names).toEqual(same);
});

test('a reducer returns the same state after an unchanged response', () => {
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
  // The reducer assigns the stored original back to its own draft, which Immer doesn't treat as a
  // change.
  expect(reducer(initialState, actions.receive([structuredClone(RENT)]))).toBe(initialState);
});
