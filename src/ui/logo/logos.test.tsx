/*
 * Checks the size that `ScaledImage` works out from a partial style, and what happens when the
 * size of the image can't be read. Both tests replace `Image.getSize`, so they decide which of its
 * callbacks runs.
 */
import { render, screen } from '@testing-library/react-native';
import { Image, StyleSheet } from 'react-native';
import { crashReporting } from '@/platform/crashReporting';
import { ScaledImage } from './ScaledImage';

const source = { uri: 'https://images.example/logo.png' };

test.each([
  ['only a width gets the height that fits its aspect ratio', { width: 264 }, { width: 264, height: 66 }],
  ['only a height gets the width that fits its aspect ratio', { height: 66 }, { width: 264, height: 66 }],
  ['a width and a height has exactly that size', { width: 10, height: 10 }, { width: 10, height: 10 }],
])('an image with %s', async (_name, style, expected) => {
  // The image is four times as wide as high (1000 / 250), so a width of 264 gives a height of 264
  // / 4 = 66, and a height of 66 gives a width of 66 * 4 = 264.
  jest.spyOn(Image, 'getSize').mockImplementation((_uri, onSize) => onSize?.(1000, 250));
  await render(<ScaledImage testID="logo" source={source} style={style} />);
  expect(StyleSheet.flatten(screen.getByTestId('logo').props.style)).toMatchObject(expected);
});

test('an image whose size can’t be determined is reported to crash reporting and not rendered', async () => {
  const report = jest.spyOn(crashReporting, 'reportError').mockImplementation();
  jest.spyOn(Image, 'getSize').mockImplementation((_uri, _onSize, onFailure) => onFailure?.(new Error('Not found')));
  await render(<ScaledImage testID="logo" source={source} style={{ width: 264 }} />);
  expect(screen.queryByTestId('logo')).toBeNull();
  // Jest compares errors by message here, so a new `Error` matches. The double quotes are part of
  // the expected string.
  expect(report).toHaveBeenCalledWith(new Error('getImageSize'), { extra: { ...source, error: '"Not found"' } });
});
