/*
 * Follows an attached image from `MediaPreview` down to the address that is measured. The first
 * half expects a local file instead of the web address; the second makes the download fail and
 * expects the link.
 */
import { screen } from '@testing-library/react-native';
import { File } from 'expo-file-system';
import { Image } from 'react-native';
import { renderInApp } from 'testing/renderApp';
import { MediaPreview } from './MediaPreview';

// The Android version, because only Android caches images from the web on disk.
jest.mock('@/platform/useUncachedImage', () => jest.requireActual('@/platform/useUncachedImage.android'));

/**
 * Valid for ten more minutes. With an expired URL, the failure would show the dots instead of the
 * link.
 */
const ADDRESS = `https://bank.example/card.png?Expires=${Date.now() / 1000 + 600}`;

test('an attached image isn’t cached on Android, and becomes a link if it can’t be loaded', async () => {
  const measure = jest.spyOn(Image, 'getSize').mockImplementation((_uri, onSize) => onSize?.(800, 480));
  const { unmount } = await renderInApp(<MediaPreview uri={ADDRESS} />);
  expect(await screen.findByRole('button', { name: 'Attached image' })).toBeOnTheScreen();
  expect(measure.mock.calls).toEqual([[expect.stringMatching(/^file:/), expect.anything(), expect.anything()]]);
  await unmount();

  jest.spyOn(File, 'downloadFileAsync').mockRejectedValueOnce(new Error('403'));
  await renderInApp(<MediaPreview uri={ADDRESS} />);
  expect(await screen.findByText('card.png')).toBeOnTheScreen();
});
