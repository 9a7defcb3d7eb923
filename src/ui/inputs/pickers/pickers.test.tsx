/*
 * Renders the pickers and lists in the app and checks what they report to their parent and which
 * labels they show. The PickerCollapsable tests go through `Owner`, which stores the picked value
 * as a real parent would. The list tests pass fixed data instead, so each press starts from the
 * same selection. `ACCOUNTS` is shared by the tests of both account components.
 */
import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { createTestStore, renderInApp } from 'testing/renderApp';
import { type AccountRecord, accountsActions } from '@/library';
import { AccountAccessList } from './AccountAccessList';
import { AccountPicker } from './AccountPicker';
import { MultipleSelectList } from './MultipleSelectList';
import { PickerCollapsable, type PickerCollapsableProps, PickerItem } from './PickerCollapsable';

/**
 * A parent with state. The value is passed after the other props, so that the stored one replaces
 * the initial `selectedValue`.
 */
function Owner({ values = [1, 2], ...props }: PickerCollapsableProps & { values?: number[] }) {
  const [value, setValue] = useState(props.selectedValue);
  const change = (next: string | number) => {
    // Without storing the value, the picker would still have no selected item after it reported
    // its first one.
    setValue(next);
    props.onValueChange?.(next);
  };
  return (
    <PickerCollapsable testID="picker" {...props} selectedValue={value} onValueChange={change}>
      {values.map((each) => (
        <PickerItem key={each} label={`Number ${each}`} value={each} />
      ))}
    </PickerCollapsable>
  );
}

describe('PickerCollapsable on Android', () => {
  // The last two columns are the item values and the reported values. With value 3 and items 1 and
  // 2, the picker reports 1 once: `Owner` stores it, and when the effect runs again it finds a
  // selected item.
  test.each<[string, PickerCollapsableProps['selectedValue'], number[], number[]]>([
    ['selects its first item if it has no value', undefined, [1, 2], [1]],
    ['keeps the value of one of its items', 2, [1, 2], []],
    ['keeps the string "2" if one of its items has the number 2', '2', [1, 2], []],
    ['selects its first item if no item has its value', 3, [1, 2], [1]],
    ['selects nothing if it has no items', 3, [], []],
  ])('a picker %s', async (_name, selectedValue, values, reported) => {
    const onValueChange = jest.fn();
    await renderInApp(
      <Owner selectedValue={selectedValue} onValueChange={onValueChange} values={values} testAndroid />,
    );
    expect(onValueChange.mock.calls.flat()).toEqual(reported);
  });
});

test('a collapsed picker selects its first item only when the member opens it', async () => {
  const onValueChange = jest.fn();
  await renderInApp(<Owner onValueChange={onValueChange} label="Cover" />);
  expect(onValueChange).not.toHaveBeenCalled();
  // The name is just the label while no item is selected. One press both selects the first item
  // and expands the wheel, so the name becomes "Cover Number 1".
  await userEvent.press(screen.getByRole('button', { name: 'Cover' }));
  expect(onValueChange.mock.calls).toEqual([[1]]);
  expect(screen.getByRole('button', { name: 'Cover Number 1' })).toBeExpanded();
  // The index decides: `newIndex` 1 is the second item, whose value is 2. Picking also collapses
  // the wheel.
  const choice = { nativeEvent: { newValue: 2, newIndex: 1 } };
  await fireEvent(screen.getByTestId('picker'), 'change', choice);
  expect(onValueChange).toHaveBeenLastCalledWith(2);
  expect(screen.getByRole('button', { name: 'Cover Number 2' })).toBeCollapsed();
});

test('a multiple-choice list keeps selected keys that are not among its options', async () => {
  const onChange = jest.fn();
  const options = [
    { key: 'a', title: 'Apples' },
    { key: 'b', title: 'Birches', description: 'The trees' },
  ];
  await renderInApp(<MultipleSelectList multiple options={options} data={{ a: true, z: true }} onChange={onChange} />);
  expect(screen.getByRole('button', { name: 'Apples' })).toBeSelected();
  await userEvent.press(screen.getByText('Apples'));
  await userEvent.press(screen.getByText('The trees'));
  // `data` stays the same between the presses, so the second result still has `a: true`. The key
  // `z` has no option but is carried over.
  expect(onChange.mock.calls).toEqual([[{ a: false, z: true }], [{ a: true, b: true, z: true }]]);
});

const ACCOUNTS: AccountRecord[] = [
  { id: 'elsewhere', name: 'Abbey', number: '3333', source: 'external' },
  { id: 'savings', name: 'Savings', number: '2222', source: 'institution', balances: { primary: 123456 } },
  { id: 'checking', name: 'Checking', number: '1111', source: 'institution' },
];

// "constructor" exists on every plain object, so it would pass a check that includes inherited
// keys.
test.each([['Owner'], ['Admin'], ['constructor']])(
  'the account access list is hidden for the access level %s',
  async (accessLevel) => {
    await renderInApp(<AccountAccessList accessLevel={accessLevel} header="Accounts" data={ACCOUNTS} />);
    expect(screen.queryByText('Savings - 2222')).toBeNull();
  },
);

test('selecting an account in the access list reports all accounts, with the selected account marked', async () => {
  const onChange = jest.fn();
  await renderInApp(<AccountAccessList accessLevel="Viewer" header="Accounts" data={ACCOUNTS} onChange={onChange} />);
  await userEvent.press(screen.getByRole('button', { name: 'Savings - 2222' }));
  // The empty object accepts any third account, but the number of accounts has to match.
  expect(onChange.mock.calls[0][0]).toMatchObject([{ selected: false }, { id: 'savings', selected: true }, {}]);
});

test('an account picker lists external accounts last, and shows the balances', async () => {
  const store = createTestStore();
  // The labels take balances from the store, not from the `accounts` prop, so the accounts are
  // needed in both.
  store.dispatch(accountsActions.receive({ accounts: ACCOUNTS }));
  await renderInApp(<AccountPicker testID="picker" testAndroid accounts={ACCOUNTS} />, store);
  // 123456 cents are shown as $1,234.56. Checking has no balances, so its label ends after the
  // number.
  expect(screen.getByTestId('picker').props.items.map(({ label }: { label: string }) => label)).toEqual([
    'Checking (1111)',
    'Savings (2222) ($1,234.56)',
    'Abbey (*3333)',
  ]);
});
