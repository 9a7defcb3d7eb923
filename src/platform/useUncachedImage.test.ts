import { act, renderHook, waitFor } from '@testing-library/react-native';
import { getPhoneMemory } from 'testing/phoneMemory';
import { useUncachedImage } from './useUncachedImage.android';

const ADDRESS = 'https://bank.example/check.png';

test('Android draws a private picture of the web from a copy, which is gone when nobody looks at it', async () => {
  const { result, unmount } = await renderHook(() => useUncachedImage(ADDRESS));
  await waitFor(() => expect(result.current).toMatch(/^file:/));
  expect(getPhoneMemory().folders.size).toBe(1);
  await unmount();
  await act(async () => {});
  expect(getPhoneMemory().folders.size).toBe(0);
});

test('a picture that is shown again is never drawn from the copy that has gone', async () => {
  const drawn: (string | undefined)[] = [];
  const draw = (address: string) => drawn.push(useUncachedImage(address));
  const { rerender } = await renderHook(draw, { initialProps: ADDRESS });
  await waitFor(() => expect(drawn.at(-1)).toMatch(/^file:/));
  const [gone] = drawn.splice(0).reverse();
  await rerender('');
  await rerender(ADDRESS);
  await waitFor(() => expect(drawn.at(-1)).toMatch(/^file:/));
  expect(drawn).not.toContain(gone);
});
