/*
 * Renders the components with Testing Library and checks what a user or a screen reader can find:
 * roles, accessible names and the effect of presses. Two tests render nothing, because they call
 * `getStyleForKind` or read `tokens` directly.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { MultiSelect, Tag, Toast, ToastKind, tokens } from '.';
import { getStyleForKind } from './Tag';

// The last column follows from the kind's default and the override: "info" has a close button, and
// the last row takes it away. `undefined` lets the default of `forceNotDismissable` apply.
test.each([
  ['success', undefined, false],
  ['error', undefined, true],
  ['info', undefined, true],
  ['info', true, false],
] as const)('a %s toast with forceNotDismissable %s has a close button: %s', async (kind, isKept, canBeClosed) => {
  await render(<Toast kind={ToastKind[kind]} message="Saved" forceNotDismissable={isKept} />);
  expect(screen.queryAllByRole('button', { name: 'Close' })).toHaveLength(canBeClosed ? 1 : 0);
});

test('a press on the link of a toast opens the link and closes the toast', async () => {
  // Both handlers write to one list, so the test also fixes their order.
  const calls: string[] = [];
  const link = { label: 'Read more', onLink: () => calls.push('link') };
  await render(<Toast kind="info" message="News" link={link} onClose={() => calls.push('close')} />);
  await userEvent.press(screen.getByRole('link', { name: 'Read more' }));
  expect(calls).toEqual(['link', 'close']);
});

test('a tag has a remove button only if it is dismissible and has an `onDismiss` handler', async () => {
  await render(
    <>
      <Tag kind="dismissible" label="France" />
      <Tag kind="subdued" label="Mexico" onDismiss={() => {}} />
      <Tag kind="dismissible" label="Spain" onDismiss={() => {}} />
    </>,
  );
  // France lacks a handler and Mexico has the wrong kind, so Spain alone remains.
  expect(screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel)).toEqual(['Remove Spain']);
});

test('a tag without a known type has the institution’s primary colour', () => {
  const theme = { primary: '#102030' };
  expect(getStyleForKind('outline', theme).text.color).toBe('#102030');
  // `JSON.parse` returns `any`, so the compiler accepts a type that `TagType` doesn't contain.
  expect(getStyleForKind('outline', theme, JSON.parse('"of a newer server"')).text.color).toBe('#102030');
  expect(getStyleForKind('outline', theme, 'success').text.color).toBe('#027a48');
});

test('a multi-select field opens its options when pressed, and reports the id of a removed option', async () => {
  const onPress = jest.fn();
  const onRemoveOption = jest.fn();
  await render(
    <MultiSelect
      label="Country"
      selectedOptions={{ FR: 'France' }}
      onPress={onPress}
      onRemoveOption={onRemoveOption}
      error="One is too few"
    />,
  );
  await userEvent.press(screen.getByRole('button', { name: 'Remove France' }));
  // A press on the remove button must not count as a press on the field too.
  expect([onPress.mock.calls.length, onRemoveOption.mock.calls]).toEqual([0, [['FR']]]);
  await userEvent.press(screen.getByRole('combobox', { name: 'Country' }));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.getByText('One is too few')).toBeOnTheScreen();
});

test('a colour token without a number is the default shade of that colour', () => {
  const { moss, moss400, sand, sand500 } = tokens.color.velto;
  // `moss` uses the default step of `family`, while `sand` is built with 500.
  expect([moss, sand]).toEqual([moss400, sand500]);
});
