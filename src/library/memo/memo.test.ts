/*
 * Checks the caches of the selectors and of `useObjectMemo` by counting calls and comparing
 * references. Equal content in a new object isn't enough for `toBe`, which is the point of these
 * tests.
 */
import { renderHook } from '@testing-library/react-native';
import { createDeepEqualSelector } from './createDeepEqualSelector';
import { useObjectMemo } from './useObjectMemo';

test('a selector recomputes only if its inputs are no longer deeply equal', () => {
  const combiner = jest.fn((names: string[]) => names.map((name) => ({ name })));
  const select = createDeepEqualSelector([(state: { names: string[] }) => state.names], combiner);
  const first = select({ names: ['a'] });
  // This state is a new object, so the cache by arguments misses. The deep comparison of the two
  // lists avoids the second call.
  expect(select({ names: ['a'] })).toBe(first);
  expect(combiner).toHaveBeenCalledTimes(1);
  expect(select({ names: ['b'] })).toEqual([{ name: 'b' }]);
});

test('a selector caches the result for each id while the state is the same', () => {
  const combiner = jest.fn((name: string | undefined) => ({ name }));
  const select = createDeepEqualSelector([(state: Record<string, string>, id: string) => state[id]], combiner);
  const state = { one: 'a', two: 'b' };
  expect([select(state, 'one'), select(state, 'two')]).toEqual([{ name: 'a' }, { name: 'b' }]);
  // For strings only the latest result is kept by content, and that one belongs to `two`. The
  // result for `one` therefore comes from the cache by state and id.
  expect(select(state, 'one')).toBe(select(state, 'one'));
  expect(combiner).toHaveBeenCalledTimes(2);
});

test('a selector keeps the results of all rows if another part of the state changes', () => {
  const combiner = jest.fn((row: object | undefined) => ({ row }));
  const select = createDeepEqualSelector(
    [(state: { rows: Record<string, object> }, id: string) => state.rows[id]],
    combiner,
  );
  const rows = { one: { amount: 1 }, two: { amount: 2 } };
  const before = ['one', 'two'].map((id) => select({ rows }, id));
  const after = ['one', 'two'].map((id) => select({ rows: { ...rows } }, id));
  expect(after.map((result, index) => result === before[index])).toEqual([true, true]);
  // The copied `rows` still holds the same row objects, and each has its own cached result. With
  // just the latest result, the two rows would displace each other and cause four calls.
  expect(combiner).toHaveBeenCalledTimes(2);
});

test('two objects are compared only once, even by several selectors', () => {
  const readAmount = jest.fn(() => 1);
  const createState = () => ({
    record: {
      get amount() {
        return readAmount();
      },
    },
  });
  type State = ReturnType<typeof createState>;
  const selectors = [1, 2, 3].map((id) => createDeepEqualSelector([(state: State) => state.record], () => ({ id })));
  for (const state of [createState(), createState()]) {
    for (const select of selectors) {
      select(state);
    }
  }
  // One comparison reads `amount` once in each of the two records, which makes 2 calls. Without
  // the shared outcome, three selectors would make 6.
  expect(readAmount).toHaveBeenCalledTimes(2);
});

test('useObjectMemo returns the same object until a property changes that is not excluded', async () => {
  const { result, rerender } = await renderHook((members: { a: number; b?: number }) => useObjectMemo(members, ['b']), {
    initialProps: { a: 1, b: 1 },
  });
  const first = result.current;
  await rerender({ a: 1, b: 2 });
  // `b` isn't compared, so the hook still returns the first object, with its old `b` of 1.
  expect(result.current).toBe(first);
  await rerender({ a: 2, b: 2 });
  expect(result.current).toEqual({ a: 2, b: 2 });
});
