/*
 * Checks which positions the hook reports after the list of toasts changes, and that it forgets
 * them again. A shorter list counts as a closed toast, and a list of the same length as a moved
 * one, which must have stood longer to be reported.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { Span } from './findFreeSpan';
import { useRecentToastPositions } from './useRecentToastPositions';

jest.useFakeTimers();

const HERE: Span = { top: 700, bottom: 760 };
const ELSEWHERE: Span = { top: 400, bottom: 460 };

// In the last case, `HERE` is copied because positions are matched by their edges, not by object
// identity.
test.each<[string, number, Span[], Span[]]>([
  ['blocked after it was closed', 600, [], [HERE]],
  ['blocked after it was closed only 300 ms after it appeared', 300, [], [HERE]],
  ['blocked after it has moved away', 600, [ELSEWHERE], [HERE]],
  ['not blocked after it has moved away within 400 ms', 400, [ELSEWHERE], []],
  ['not blocked after another toast has appeared', 600, [{ ...HERE }, ELSEWHERE], []],
])('taps at the position of a toast are %s', async (_name, stoodMs, places, expected) => {
  const { result, rerender } = await renderHook(useRecentToastPositions, { initialProps: [HERE] });
  await act(async () => jest.advanceTimersByTime(stoodMs));
  await rerender(places);
  // Reported entries also carry `since`, which `toMatchObject` ignores.
  expect(result.current).toMatchObject(expected);
  expect(result.current).toHaveLength(expected.length);
  await act(async () => jest.advanceTimersByTime(600));
  expect(result.current).toEqual([]);
});
