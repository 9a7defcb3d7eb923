/*
 * Replaces the platform's queries and listeners with mocks, then changes the answers and calls the
 * captured listeners by hand.
 */
import { act, renderHook } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { A11yInfoProvider, useA11yInfo } from './A11yInfoProvider';

test('a change of one accessibility setting updates all settings, and an unreadable one keeps its value', async () => {
  const changes = new Map<string, () => void>();
  const remove = jest.fn();
  const listen = (name: string, onChange: unknown) => {
    changes.set(name, onChange as () => void);
    return { remove } as never;
  };
  jest.spyOn(AccessibilityInfo, 'addEventListener').mockImplementation(listen);
  const screenReader = jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(false);
  const reduceMotion = jest.spyOn(AccessibilityInfo, 'isReduceMotionEnabled').mockResolvedValue(false);
  const { result, unmount } = await renderHook(useA11yInfo, { wrapper: A11yInfoProvider });
  expect(result.current).toEqual({ isScreenReaderEnabled: false, isReduceMotionEnabled: false });

  // Both answers change but only one event is sent, so the result shows that each event makes the
  // provider read both settings again.
  screenReader.mockResolvedValue(true);
  reduceMotion.mockResolvedValue(true);
  await act(async () => changes.get('screenReaderChanged')?.());
  expect(result.current).toEqual({ isScreenReaderEnabled: true, isReduceMotionEnabled: true });

  // The query now fails, so the value must still be the true from the previous step.
  screenReader.mockRejectedValue(new Error('no answer'));
  await act(async () => changes.get('reduceMotionChanged')?.());
  expect(result.current.isScreenReaderEnabled).toBe(true);
  await unmount();
  // One removal for each of the two settings, so no listener outlives the provider.
  expect(remove).toHaveBeenCalledTimes(2);
});
