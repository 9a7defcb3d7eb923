import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { createTestStore, renderInApp } from 'testing/renderApp';
import { type AccountRecord, accountsActions } from '@/library';
import { AccountAccessList } from './AccountAccessList';
import { AccountPicker } from './AccountPicker';
import { MultipleSelectList } from './MultipleSelectList';
import { PickerCollapsable, type PickerCollapsableProps, PickerItem } from './PickerCollapsable';

function Owner({ values = [1, 2], ...props }: PickerCollapsableProps & { values?: number[] }) {
  const [value, setValue] = useState(props.selectedValue);
  const change = (next: string | number) => {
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

describe('a picker that stands open', () => {
  test.each<[string, PickerCollapsableProps['selectedValue'], number[], number[]]>([
    ['nothing', undefined, [1, 2], [1]],
    ['one of its values', 2, [1, 2], []],
    ['one of its values as a text', '2', [1, 2], []],
    ['a value that it lacks', 3, [1, 2], [1]],
    ['nothing to choose from', 3, [], []],
  ])('with %s', async (_name, selectedValue, values, reported) => {
    const onValueChange = jest.fn();
    await renderInApp(
      <Owner selectedValue={selectedValue} onValueChange={onValueChange} values={values} testAndroid />,
    );
    expect(onValueChange.mock.calls.flat()).toEqual(reported);
  });
});

test('a picker that opens selects nothing before it is touched', async () => {
  const onValueChange = jest.fn();
  await renderInApp(<Owner onValueChange={onValueChange} label="Cover" />);
  expect(onValueChange).not.toHaveBeenCalled();
  await userEvent.press(screen.getByRole('button', { name: 'Cover' }));
  expect(onValueChange.mock.calls).toEqual([[1]]);
  expect(screen.getByRole('button', { name: 'Cover Number 1' })).toBeExpanded();
  const choice = { nativeEvent: { newValue: 2, newIndex: 1 } };
  await fireEvent(screen.getByTestId('picker'), 'change', choice);
  expect(onValueChange).toHaveBeenLastCalledWith(2);
  expect(screen.getByRole('button', { name: 'Cover Number 2' })).toBeCollapsed();
});

test('a list of several choices keeps what it does not show', async () => {
  const onChange = jest.fn();
  const options = [
    { key: 'a', title: 'Apples' },
    { key: 'b', title: 'Birches', description: 'The trees' },
  ];
  await renderInApp(<MultipleSelectList multiple options={options} data={{ a: true, z: true }} onChange={onChange} />);
  expect(screen.getByRole('button', { name: 'Apples' })).toBeSelected();
  await userEvent.press(screen.getByText('Apples'));
  await userEvent.press(screen.getByText('The trees'));
  expect(onChange.mock.calls).toEqual([[{ a: false, z: true }], [{ a: true, b: true, z: true }]]);
});

const ACCOUNTS: AccountRecord[] = [
  { id: 'elsewhere', name: 'Abbey', number: '3333', source: 'external' },
  { id: 'savings', name: 'Savings', number: '2222', source: 'institution', balances: { primary: 123456 } },
  { id: 'checking', name: 'Checking', number: '1111', source: 'institution' },
];

test.each([['Owner'], ['Admin'], ['constructor']])(
  'no accounts are chosen for the access level %s',
  async (accessLevel) => {
    await renderInApp(<AccountAccessList accessLevel={accessLevel} header="Accounts" data={ACCOUNTS} />);
    expect(screen.queryByText('Savings - 2222')).toBeNull();
  },
);

test('the accounts of a viewer', async () => {
  const onChange = jest.fn();
  await renderInApp(<AccountAccessList accessLevel="Viewer" header="Accounts" data={ACCOUNTS} onChange={onChange} />);
  await userEvent.press(screen.getByRole('button', { name: 'Savings - 2222' }));
  expect(onChange.mock.calls[0][0]).toMatchObject([{ selected: false }, { id: 'savings', selected: true }, {}]);
});

test('the accounts of the institution come first, with their balances', async () => {
  const store = createTestStore();
  store.dispatch(accountsActions.receive({ accounts: ACCOUNTS }));
  await renderInApp(<AccountPicker testID="picker" testAndroid accounts={ACCOUNTS} />, store);
  expect(screen.getByTestId('picker').props.items.map(({ label }: { label: string }) => label)).toEqual([
    'Checking (1111)',
    'Savings (2222) ($1,234.56)',
    'Abbey (*3333)',
  ]);
});
