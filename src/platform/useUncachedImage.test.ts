/*
 * Checks the life of the temporary copy behind an image on Android: created for display, deleted
 * on unmount, and never returned again once deleted.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { getPhoneMemory } from 'testing/phoneMemory';
import { useUncachedImage } from './useUncachedImage.android';

const ADDRESS = 'https://bank.example/check.png';

test('on Android, an image is displayed from a temporary copy, which is deleted on unmount', async () => {
  const { result, unmount } = await renderHook(() => useUncachedImage(ADDRESS));
  await waitFor(() => expect(result.current).toMatch(/^file:/));
  expect(getPhoneMemory().folders.size).toBe(1);
  await unmount();
  // The hook deletes the copy in a promise callback after unmount, so this lets it run first.
  await act(async () => {});
  expect(getPhoneMemory().folders.size).toBe(0);
});

test('an image that is displayed again uses a new copy instead of the deleted one', async () => {
  const drawn: (string | undefined)[] = [];
  const draw = (address: string) => drawn.push(useUncachedImage(address));
  const { rerender } = await renderHook(draw, { initialProps: ADDRESS });
  await waitFor(() => expect(drawn.at(-1)).toMatch(/^file:/));
  // Empties the list and keeps its last entry, the URI of the first copy. Later draws are then
  // checked on their own.
  const [gone] = drawn.splice(0).reverse();
  await rerender('');
  await rerender(ADDRESS);
  await waitFor(() => expect(drawn.at(-1)).toMatch(/^file:/));
  expect(drawn).not.toContain(gone);
});
