/*
 * Renders buttons and checks what a user or screen reader gets from them: which presses reach
 * `onPress`, which text is displayed, and which state and colours result. The tables run the same
 * check for several props, so that both the plain and the filled variant are covered where they
 * differ in code.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { waitOneSecond } from 'testing/waitOneSecond';
import { Button, type ButtonProps } from './Button';

test('a warning button needs a second press as confirmation, which can’t be part of a double tap', async () => {
  const onPress = jest.fn();
  await render(<Button type="warning" label="Unlink" onPress={onPress} />);
  await userEvent.press(screen.getByRole('button', { name: 'Unlink' }));
  // The second tap of a double tap doesn't confirm the action.
  await userEvent.press(screen.getByRole('button', { name: 'Are you sure?' }));
  expect(onPress).not.toHaveBeenCalled();
  // The time counts from the first press, and the ignored press doesn't restart it. After this
  // wait, the next press confirms.
  await waitOneSecond();
  await userEvent.press(screen.getByRole('button', { name: 'Are you sure?' }));
  // One call with an empty argument list: the handler must not receive the press event.
  expect(onPress.mock.calls).toEqual([[]]);
});

// Plain and filled buttons block presses in separate components, so each state is tested with
// both.
test.each<[string, ButtonProps]>([
  ['disabled', { disabled: true }],
  ['loading', { loading: true }],
  ['plain and disabled', { type: 'plain', disabled: true }],
  ['plain and loading', { type: 'plain', loading: true }],
])('a button that is %s ignores a press', async (_name, props) => {
  const onPress = jest.fn();
  await render(<Button {...props} label="Send" onPress={onPress} />);
  await userEvent.press(screen.getByRole('button', { name: 'Send' }));
  expect(onPress).not.toHaveBeenCalled();
});

test('the accessibility state of a loading button is "busy"', async () => {
  await render(<Button loading label="Send" />);
  expect(screen.getByRole('button', { name: 'Send' }).props.accessibilityState).toMatchObject({ busy: true });
});

test.each<[string, ButtonProps, string]>([
  ['its label instead of its title and children', { label: 'Label', title: 'Title', children: 'Child' }, 'Label'],
  ['its title instead of its children', { title: 'Title', children: 'Child' }, 'Title'],
  ['a string that is passed as its children', { children: 'Child' }, 'Child'],
])('a button shows %s', async (_name, props, expected) => {
  // The text's identifier is derived from the button's, so "send" becomes "send-text".
  await render(<Button {...props} testID="send" />);
  expect(screen.getByTestId('send-text')).toHaveTextContent(expected);
});

test('the border of a button has the colour of its custom background', async () => {
  await render(<Button label="Send" colorBg="#123456" />);
  // The style is an array of shared, own and custom styles. Flattening gives the values that win.
  const { backgroundColor, borderColor } = StyleSheet.flatten(screen.getByRole('button').props.style);
  expect([backgroundColor, borderColor]).toEqual(['#123456', '#123456']);
});
