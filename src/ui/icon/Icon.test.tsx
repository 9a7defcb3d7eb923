/*
 * Checks the glyph lookup and the `Icon` component together: aliases share one path, an unknown
 * name falls back, and the role decides whether a press counts. Drawings are compared by the path
 * data that reaches the native SVG element.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { findGlyph, iconList } from './glyphs';
import { Icon, type IconProps } from './Icon';

function getDrawnPaths(): unknown[] {
  return screen.container.queryAll(({ type }) => type === 'RNSVGPath').map(({ props }) => props.d);
}

test.each([
  ['photo-camera', 'camera'],
  ['account-balance', 'bank'],
])('the icon name "%s" is an alias of "%s"', (alias, name) => {
  // Without this check, two unknown names would pass the next line, as both give undefined.
  expect(iconList).toEqual(expect.arrayContaining([alias, name]));
  expect(findGlyph(alias)).toBe(findGlyph(name));
});

test.each<[string, IconProps, string | undefined]>([
  ['its glyph', { icon: 'bell' }, 'bell'],
  ['the default glyph for an unknown name', { icon: 'no-such-glyph' }, 'minimize'],
  ['nothing for an unknown name if `fallbackIcon` is empty', { icon: 'no-such-glyph', fallbackIcon: '' }, undefined],
])('an icon renders %s', async (_name, props, glyph) => {
  await render(<Icon {...props} />);
  // In the last case `glyph` is undefined, so the test expects no path at all.
  expect(getDrawnPaths()).toEqual(glyph ? [findGlyph(glyph)] : []);
});

test('an icon with a press handler is a button, unless it has another role', async () => {
  const onPress = jest.fn();
  await render(
    <>
      <Icon icon="x" accessibilityLabel="Close" onPress={onPress} />
      <Icon icon="x" testID="header" accessibilityRole="header" onPress={onPress} />
    </>,
  );
  // The role "header" makes `Icon` render a plain View, which drops `onPress`.
  await userEvent.press(screen.getByTestId('header'));
  expect(onPress).not.toHaveBeenCalled();
  await userEvent.press(screen.getByRole('button', { name: 'Close' }));
  // `onPress` is called without the press event.
  expect(onPress.mock.calls).toEqual([[]]);
});
