import { render, screen, userEvent } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { waitOneSecond } from 'testing/waitOneSecond';
import { Button, type ButtonProps } from './Button';

test('a button that destroys something asks once', async () => {
  const onPress = jest.fn();
  await render(<Button type="warning" label="Unlink" onPress={onPress} />);
  await userEvent.press(screen.getByRole('button', { name: 'Unlink' }));
  // The second tap of a double tap is no answer.
  await userEvent.press(screen.getByRole('button', { name: 'Are you sure?' }));
  expect(onPress).not.toHaveBeenCalled();
  await waitOneSecond();
  await userEvent.press(screen.getByRole('button', { name: 'Are you sure?' }));
  expect(onPress.mock.calls).toEqual([[]]);
});

test.each<[string, ButtonProps]>([
  ['disabled', { disabled: true }],
  ['loading', { loading: true }],
  ['a disabled text', { type: 'plain', disabled: true }],
  ['a loading text', { type: 'plain', loading: true }],
])('a button that is %s takes no press', async (_name, props) => {
  const onPress = jest.fn();
  await render(<Button {...props} label="Send" onPress={onPress} />);
  await userEvent.press(screen.getByRole('button', { name: 'Send' }));
  expect(onPress).not.toHaveBeenCalled();
});

test('a phone’s screen reader hears that a button is busy', async () => {
  await render(<Button loading label="Send" />);
  expect(screen.getByRole('button', { name: 'Send' }).props.accessibilityState).toMatchObject({ busy: true });
});

test.each<[string, ButtonProps, string]>([
  ['its label before its title and children', { label: 'Label', title: 'Title', children: 'Child' }, 'Label'],
  ['its title before its children', { title: 'Title', children: 'Child' }, 'Title'],
  ['a text among its children', { children: 'Child' }, 'Child'],
])('a button shows %s', async (_name, props, expected) => {
  await render(<Button {...props} testID="send" />);
  expect(screen.getByTestId('send-text')).toHaveTextContent(expected);
});

test('an own background takes the border with it', async () => {
  await render(<Button label="Send" colorBg="#123456" />);
  const { backgroundColor, borderColor } = StyleSheet.flatten(screen.getByRole('button').props.style);
  expect([backgroundColor, borderColor]).toEqual(['#123456', '#123456']);
});
