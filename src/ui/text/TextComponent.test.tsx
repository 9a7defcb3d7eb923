/*
 * Checks how `TextComponent` turns its flags and `style` into one style, how it picks a testID,
 * and that equal styles keep one object across renders. The style cases read the flattened result
 * from the rendered text, so they cover the merged outcome and not the way it is stored.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { TextComponent } from './TextComponent';

function getStyle(testID: string) {
  return StyleSheet.flatten(screen.getByTestId(testID).props.style);
}

// The order of the JSX props is the order of the flags. With `h1 medium`, the size 15 of `medium`
// replaces 28; with `medium h1`, 28 stays. `h4` sets just a size, so the font comes from the base
// style. In the last case `style` is written before the flag and still wins.
test.each([
  ['no flag', <TextComponent key="" testID="text" />, { fontFamily: 'Mulish-Regular', fontSize: 16 }],
  ['h1, then medium', <TextComponent key="" testID="text" h1 medium />, { fontFamily: 'Mulish-Medium', fontSize: 15 }],
  ['medium, then h1', <TextComponent key="" testID="text" medium h1 />, { fontFamily: 'Mulish-Bold', fontSize: 28 }],
  ['h4, which sets no font', <TextComponent key="" testID="text" h4 />, { fontFamily: 'Mulish-Regular', fontSize: 20 }],
  ['a flag that is false', <TextComponent key="" testID="text" bold={false} />, { fontFamily: 'Mulish-Regular' }],
  ['a style and a flag', <TextComponent key="" testID="text" style={{ fontSize: 9 }} h1 />, { fontSize: 9 }],
])(
  'later flags override earlier flags, and a style overrides all flags: a text with %s',
  async (_name, text, expected) => {
    await render(text);
    expect(getStyle('text')).toMatchObject(expected);
    // Flags must not reach the native text as props, not even one that is false.
    expect(screen.getByTestId('text').props).not.toHaveProperty('bold');
  },
);

test('a text without a testID uses its content as the testID', async () => {
  await render(<TextComponent testID="">Accounts</TextComponent>);
  expect(screen.getByTestId('Accounts')).toBeOnTheScreen();
});

// Each render passes a new style object, so `memo` doesn't skip the second one. The merged style
// itself has to be reused, which `toBe` checks by reference.
test('the style of a text keeps its reference after a re-render with an equal style', async () => {
  const { rerender } = await render(<TextComponent testID="text" bold style={{ marginTop: 1 }} />);
  const first = screen.getByTestId('text').props.style;
  await rerender(<TextComponent testID="text" bold style={{ marginTop: 1 }} />);
  expect(screen.getByTestId('text').props.style).toBe(first);
});
