/*
 * Checks on simulated phone memory that a web picture is drawn from a local file, whose folder
 * disappears after unmount.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { getPhoneMemory } from 'testing/phoneMemory';
import { usePrivatePicture } from './usePrivatePicture.android';

test('Android draws a private picture of the web from a copy, which is gone when nobody looks at it', async () => {
  const { result, unmount } = await renderHook(() => usePrivatePicture('https://bank.example/check.png'));
  await waitFor(() => expect(result.current).toMatch(/^file:/));
  expect(getPhoneMemory().folders.size).toBe(1);
  await unmount();
  // Lets pending promises settle before the folders are counted.
  await act(async () => {});
  expect(getPhoneMemory().folders.size).toBe(0);
});
