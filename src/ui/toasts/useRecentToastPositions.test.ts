import { act, renderHook } from '@testing-library/react-native';
import type { Span } from './findFreeSpan';
import { useRecentToastPositions } from './useRecentToastPositions';

jest.useFakeTimers();

const HERE: Span = { top: 700, bottom: 760 };
const ELSEWHERE: Span = { top: 400, bottom: 460 };

test.each<[string, number, Span[], Span[]]>([
  ['has been closed', 600, [], [HERE]],
  ['has been closed as soon as it had come', 300, [], [HERE]],
  ['has moved away', 600, [ELSEWHERE], [HERE]],
  ['has only passed through', 400, [ELSEWHERE], []],
  ['has been joined by another', 600, [{ ...HERE }, ELSEWHERE], []],
])(
  'taps are taken for a while where a notice %s, if anybody can have aimed at it',
  async (_name, stoodMs, places, expected) => {
    const { result, rerender } = await renderHook(useRecentToastPositions, { initialProps: [HERE] });
    await act(async () => jest.advanceTimersByTime(stoodMs));
    await rerender(places);
    expect(result.current).toMatchObject(expected);
    expect(result.current).toHaveLength(expected.length);
    await act(async () => jest.advanceTimersByTime(600));
    expect(result.current).toEqual([]);
  },
);
