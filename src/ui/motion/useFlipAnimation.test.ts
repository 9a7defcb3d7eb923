/*
 * Checks that each flip ends at 0 degrees, even towards the side that is already shown.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { useFlipAnimation } from './useFlipAnimation';

test('flipping to the same side twice completes both animations', async () => {
  const { result, rerender } = await renderHook(useFlipAnimation);
  // The second pass doesn't change `isTurned`, so it depends on the hook's effect running again.
  for (const _time of ['once', 'twice']) {
    await act(async () => result.current.turn(true));
    await waitFor(async () => {
      await rerender({});
      expect(result.current).toMatchObject({
        isTurned: true,
        style: { transform: expect.arrayContaining([{ rotateY: '0deg' }]) },
      });
    });
  }
});
