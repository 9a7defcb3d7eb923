/*
 * Tests the choice inputs by rendering them, pressing elements found by role, label, text or test
 * ID, and checking what they report and show. Calls are often collected in arrays, so their number
 * and order are checked along with the values. Several tests render again with new props to check
 * how a component's own state follows its parent.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { Checkbox } from './Checkbox';
import { Dropdown } from './Dropdown';
import { FilterBar } from './FilterBar';
import { MulitWeekdaySelect } from './MultiWeekdaySelect';
import { RadioButtons } from './RadioButtons';
import { TextInputButton } from './TextInputButton';

// Each row gives the selected ids, the day to press and the expected calls: [[4, 0, 2]] is one
// call with three ids, and [] is no call. Tuesday, id 1, is disabled in every row.
test.each([
  ['puts a newly selected day first', [0, 2], 'Friday', [[4, 0, 2]]],
  ['removes a deselected day', [0, 2], 'Monday', [[2]]],
  ['does not deselect the last selected day', [2], 'Wednesday', []],
  ['can start without a selected day', [], 'Sunday', [[6]]],
  ['ignores a press on a disabled day', [0, 2], 'Tuesday', []],
])('the weekday selection %s', async (_name, selected, day, expected) => {
  const updates: number[][] = [];
  await render(
    <MulitWeekdaySelect
      selectedWeekdays={selected}
      disabledWeekdays={[1]}
      onUpdateWeekdays={(weekdays) => updates.push(weekdays)}
    />,
  );
  await userEvent.press(screen.getByLabelText(day));
  expect(updates).toEqual(expected);
});

test('a checkbox toggles immediately when pressed, and then follows its `selected` prop', async () => {
  const onChange = jest.fn();
  const { rerender } = await render(<Checkbox id={7} label="I agree" onChange={onChange} />);
  await userEvent.press(screen.getByRole('checkbox', { name: 'I agree' }));
  expect(onChange.mock.calls).toEqual([[7]]);
  // Checked although the parent has not passed `selected`, so the checkbox must keep its own
  // state.
  expect(screen.getByRole('checkbox')).toBeChecked();
  // `selected` becomes true first, so that the following `false` is a real change of the prop.
  await rerender(<Checkbox id={7} label="I agree" selected onChange={onChange} />);
  await rerender(
    <Checkbox id={7} label="I agree" selected={false} disabled error="Please agree" onChange={onChange} />,
  );
  expect(screen.getByRole('checkbox')).not.toBeChecked();
  expect(screen.getByText('Please agree')).toBeOnTheScreen();
  await userEvent.press(screen.getByRole('checkbox'));
  // Still the one call from the first press: neither the new props nor the press on the disabled
  // checkbox added another.
  expect(onChange).toHaveBeenCalledTimes(1);
});

// React can duplicate or omit children that share a key when their list changes, so the key must
// include more than `card`.
test('two filters with the same key but different names are each rendered once after the list changes', async () => {
  const cards = { key: 'card', selected: false };
  const options = [
    { ...cards, name: 'Cards' },
    { ...cards, name: 'Credit cards' },
  ];
  const loans = { key: 'loan', name: 'Loans', selected: false };
  const { rerender } = await render(<FilterBar hideIcon options={options} toggleFilterSelection={() => {}} />);
  // The new option in front shifts the others, which makes React match them by key. The expected 3
  // are one loan and two card filters.
  await rerender(<FilterBar hideIcon options={[loans, ...options]} toggleFilterSelection={() => {}} />);
  expect(screen.getAllByRole('checkbox')).toHaveLength(3);
});

test('radio buttons call `onChange` once per new selection, whether pressed or set by the parent', async () => {
  const calls: unknown[] = [];
  const options = [
    { id: 'a', label: 'Text message', onPress: () => calls.push('pressed') },
    { id: 'b', label: 'Phone call', description: 'To your mobile' },
    { id: 0, label: 'Neither' },
  ];
  const draw = (selected?: string | number) => (
    <RadioButtons options={options} selected={selected} onChange={(id) => calls.push(id)} showDescriptionWhenSelected />
  );
  const { rerender } = await render(draw('b'));
  // The initial selection is reported once, on mount.
  expect(calls).toEqual(['b']);
  expect(screen.getByText('To your mobile')).toBeOnTheScreen();

  await userEvent.press(screen.getByRole('radio', { name: 'Text message' }));
  await userEvent.press(screen.getByRole('radio', { name: 'Text message' }));
  // The first press runs `onPress` directly and `onChange` later from an effect, so `pressed`
  // precedes `a`. The second press sets the same id, so the effect doesn't run again and only
  // `onPress` is called.
  expect(calls).toEqual(['b', 'pressed', 'a', 'pressed']);
  expect(screen.queryByText('To your mobile')).toBeNull();

  await rerender(draw(0));
  expect(screen.getByRole('radio', { name: 'Neither' })).toBeChecked();
  // Removing the prop is a change from 0 to `undefined`, which clears the selection.
  await rerender(draw());
  expect(calls).toHaveLength(4);
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();
});

// Option 1 is selected from the start, because `children` are rendered only for the selected
// option.
test('screen readers can reach a checkbox inside the selected radio option', async () => {
  const options = [{ id: 1, label: 'Another amount', children: <Checkbox label="Every month" onChange={() => {}} /> }];
  await render(<RadioButtons options={options} selected={1} onChange={() => {}} />);
  await userEvent.press(screen.getByRole('checkbox', { name: 'Every month' }));
  expect(screen.getByRole('checkbox')).toBeChecked();
});

/**
 * The items cover separate short and long labels, a plain `label`, and an empty value.
 */
const STATES = [
  { value: 'CO', label: 'Colorado', truncatedLabel: 'CO', verboseLabel: 'Colorado (CO)' },
  { value: 'TX', label: 'Texas' },
  { value: '', label: 'Elsewhere' },
];

// Each row gives extra props, the label to press and the reported values. `CO` is selected at the
// start, so pressing Colorado selects the same item again.
test.each([
  ['another item reports its value', {}, 'Texas', ['TX']],
  ['the selected item again reports null', {}, 'Colorado', [null]],
  [
    'the selected item again reports its value if `disableDeselect` is set',
    { disableDeselect: true },
    'Colorado',
    ['CO'],
  ],
  ['an item with an empty value reports nothing', {}, 'Elsewhere', []],
])('in a dropdown, selecting %s', async (_name, props, label, expected) => {
  const values: unknown[] = [];
  await render(
    <Dropdown {...props} label="State" items={STATES} value="CO" onChangeValue={(value) => values.push(value)} />,
  );
  await userEvent.press(screen.getByTestId('dropdown'));
  await userEvent.press(screen.getByRole('radio', { name: label }));
  expect(values).toEqual(expected);
  // The list closes after every selection, even one that reports nothing.
  expect(screen.queryByRole('radio')).toBeNull();
  // `value` stays `CO` whatever was reported, so the field keeps showing Colorado. The texts of
  // label and value are joined without a space.
  expect(screen.getByTestId('dropdown')).toHaveTextContent('StateColorado');
});

/**
 * Stores the reported value and passes it back, so that a selection reaches the field.
 */
function AddressForm({ items }: { items: typeof STATES }) {
  const [state, setState] = useState<string | null>(null);
  return <Dropdown hasDifferentLabels label="State" items={items} value={state} onChangeValue={setState} />;
}

test('a dropdown shows the short label of the selected item in its field, and long labels in its list', async () => {
  // Starts without items to check that they may arrive after the first render.
  const { rerender } = await render(<AddressForm items={[]} />);
  await rerender(<AddressForm items={STATES} />);
  await userEvent.press(screen.getByTestId('dropdown'));
  await userEvent.press(screen.getByText('Colorado (CO)'));
  expect(screen.getByText('CO')).toHaveAccessibleName('Colorado (CO)');
  await userEvent.press(screen.getByTestId('dropdown'));
  // Texas has no long label, so the list shows its plain `label`.
  expect(screen.getByText('Texas')).toBeOnTheScreen();
});

test('a TextInputButton with an error has a red border and shows the error message', async () => {
  await render(
    <TextInputButton testID="country" label="Country" value="Atlantis" error="Unknown" onPress={() => {}} />,
  );
  // The style is a nested list in which later entries win. Flattening it gives the border colour
  // that actually applies.
  expect(StyleSheet.flatten(screen.getByTestId('country').props.style)).toMatchObject({ borderColor: Colors.RED });
  expect(screen.getByTestId('country-error')).toHaveTextContent('Unknown');
});
