import { fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { memo, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, signIn } from 'testing/renderApp';
import type { Cents } from '@/library';
import { selectAuthdFetchApi } from '@/store/slices/session';
import { KATextInput } from '@/ui/keyboard';
import { FloatingAmountInput } from './FloatingAmountInput';
import { FloatingLabelInput, type FloatingLabelInputProps } from './FloatingLabelInput';
import { InputMasked } from './InputMasked';
import { InputRoutingNumber } from './InputRoutingNumber';
import { getInputKind } from './inputKind';
import type { MaskedInputValue, TypedValue } from './masks';
import { VInputPassword } from './VInputPassword';
import { VTextInput } from './VTextInput';

afterEach(() => jest.restoreAllMocks());

const isLabelFloating = () => StyleSheet.flatten(screen.getByText('Name').props.style).fontSize === 12;

test('the label floats up with the first letter, before the owner has stored it', async () => {
  await render(<FloatingLabelInput label="Name" value="" />);
  expect(isLabelFloating()).toBe(false);
  await fireEvent.changeText(screen.getByLabelText('Name'), 'A');
  expect(isLabelFloating()).toBe(true);
});

test('the label never lies over what the field shows', async () => {
  await render(<FloatingLabelInput label="Name" defaultValue="Ada" />);
  expect(isLabelFloating()).toBe(true);

  await render(<FloatingLabelInput label="Name" placeholder="As on your card" />);
  const field = screen.getByLabelText('Name');
  expect(field).not.toHaveProp('placeholder', 'As on your card');
  await fireEvent(field, 'focus');
  expect(field).toHaveProp('placeholder', 'As on your card');

  await render(<FloatingAmountInput label="Name" amount={0} />);
  const amount = screen.getByLabelText('Name');
  await fireEvent(amount, 'focus');
  await fireEvent.changeText(amount, '');
  await fireEvent(amount, 'blur');
  expect(amount).toHaveProp('value', '$0.00');
  expect(isLabelFloating()).toBe(true);
});

test.each<[FloatingLabelInputProps['error'], string[]]>([
  ['', []],
  [[], []],
  ['Too short', ['Too short']],
  [
    ['Too short', 'Too simple'],
    ['Too short', 'Too simple'],
  ],
])('the error %j is listed as %j', async (error, lines) => {
  await render(<FloatingLabelInput label="Name" error={error} />);
  expect(screen.queryAllByTestId('form-error-text').map(({ props }) => props.children)).toEqual(lines);
});

test.each([
  ['newer', KATextInput],
  ['older', VTextInput],
])('the %s field for numbers reads what an Arabic number pad types', async (_name, Field) => {
  const store = jest.fn();
  await render(<Field label="Check number" keyboardType="number-pad" onChangeText={store} />);
  await fireEvent.changeText(screen.getByLabelText('Check number'), '\u0661\u0660\u06f7');
  expect(store.mock.calls).toEqual([['107']]);
});

test.each([
  ['a username keeps the digits it was typed with', 'default', 'sara\u0661', 'sara\u0661'],
  ['an e-mail address loses the blank of a suggestion', 'email-address', 'sara@c.example ', 'sara@c.example'],
] as const)('%s', async (_name, keyboardType, typed, read) => {
  const store = jest.fn();
  await render(<KATextInput label="Name" keyboardType={keyboardType} onChangeText={store} />);
  await fireEvent.changeText(screen.getByLabelText('Name'), typed);
  expect(store.mock.calls).toEqual([[read]]);
});

test('a password is hidden until the member wants to see it', async () => {
  await render(<FloatingLabelInput type="password" label="Password" />);
  const field = screen.getByLabelText('Password');
  expect(screen.queryByRole('button')).toBeNull();
  await fireEvent(field, 'focus');
  expect(field).toHaveProp('secureTextEntry', true);
  await userEvent.press(screen.getByRole('button', { name: 'Show password' }));
  expect(field).toHaveProp('secureTextEntry', false);
  expect(field).toHaveProp('autoCorrect', false);
  expect(screen.getByRole('button', { name: 'Hide password' })).toBeOnTheScreen();
});

test.each([
  [
    'newer',
    (onChangeText: jest.Mock) => <FloatingLabelInput type="password" label="Word" onChangeText={onChangeText} />,
  ],
  ['older', (onChangeText: jest.Mock) => <VInputPassword label="Word" onChangeText={onChangeText} />],
])(
  'a password in sight of the %s field is stored as it was typed, whatever an iPhone makes of it',
  async (_name, draw) => {
    const store = jest.fn();
    await render(draw(store));
    const field = screen.getByLabelText('Word');
    await fireEvent(field, 'focus');
    await fireEvent.changeText(field, 'it’s');
    await userEvent.press(screen.getByRole('button', { name: 'Show password' }));
    await fireEvent.changeText(field, 'it’s “so”—');
    expect(store.mock.calls).toEqual([['it’s'], ['it\'s "so"--']]);
  },
);

test('a screen reader is told what a field holds, unless it is a password', async () => {
  await render(<FloatingLabelInput label="Name" value="Ada" />);
  expect(screen.getByLabelText('Name')).toHaveAccessibilityValue({ text: 'Ada' });
  await render(<FloatingLabelInput type="password" label="Password" value="syrup" />);
  expect(screen.getByLabelText('Password')).not.toHaveAccessibilityValue({ text: 'syrup' });
});

function Amount({ onAmount }: { onAmount: (amount: Cents) => void }) {
  const [amount, setAmount] = useState<Cents>();
  const store = (newAmount: Cents) => {
    setAmount(newAmount);
    onAmount(newAmount);
  };
  return <FloatingAmountInput label="Amount" amount={amount} setAmount={store} />;
}

test('an amount is typed like on a till, and a digit too many changes nothing', async () => {
  const onAmount = jest.fn();
  await render(<Amount onAmount={onAmount} />);
  const field = screen.getByLabelText('Amount');
  expect(field).toHaveDisplayValue('');
  await fireEvent.changeText(field, '5');
  await fireEvent.changeText(field, '$0.050');
  expect(field).toHaveDisplayValue('$0.50');
  await fireEvent.changeText(field, `$0.50${'0'.repeat(20)}`);
  expect(field).toHaveDisplayValue('$0.50');
  expect(onAmount.mock.calls).toEqual([[5], [50]]);
});

test('an amount is selected when it is entered, and later its caret stays behind the last digit', async () => {
  jest.useFakeTimers();
  await render(<FloatingAmountInput label="Amount" amount={500} />);
  const field = screen.getByLabelText('Amount');
  const select = (start: number, end: number) =>
    fireEvent(field, 'selectionChange', { nativeEvent: { selection: { start, end } } });
  await fireEvent(field, 'focus');
  expect(field).toHaveProp('selection', { start: 0, end: 5 });
  // The touch that has opened the field puts its caret.
  await select(2, 2);
  expect(field).toHaveProp('selection', { start: 0, end: 5 });
  jest.advanceTimersByTime(1000);
  await select(2, 2);
  expect(field).toHaveProp('selection', { start: 5, end: 5 });
  await select(0, 5);
  expect(field.props.selection).toBeUndefined();
  jest.useRealTimers();
});

function BirthDate({ onValue }: { onValue: (value: Date | '') => void }) {
  const [value, setValue] = useState<Date | ''>(new Date(1990, 1, 28));
  const store = (newValue: Date | '') => {
    setValue(newValue);
    onValue(newValue);
  };
  return <InputMasked type="dob" inputLabel="Date of birth" value={value} onChangeText={store} />;
}

test('a date that isn’t whole, or that no calendar has, takes the old one away and stays to be mended', async () => {
  const onValue = jest.fn();
  await render(<BirthDate onValue={onValue} />);
  const field = screen.getByLabelText('Date of birth');
  expect(field).toHaveDisplayValue('February 28, 1990');
  await fireEvent(field, 'focus');
  expect(field).toHaveDisplayValue('02/28/1990');
  await fireEvent.changeText(field, '02/28/199');
  expect(field).toHaveDisplayValue('02/28/199');
  expect(screen.queryByText('Please enter a valid date')).toBeNull();
  await fireEvent.changeText(field, '02/30/1990');
  expect(screen.getByText('Please enter a valid date')).toBeVisible();
  await fireEvent.changeText(field, '03/01/1990');
  expect(screen.queryByText('Please enter a valid date')).toBeNull();
  expect(onValue.mock.calls).toEqual([[''], [''], [new Date(1990, 2, 1)]]);
});

/** A field as a phone has it: a text that the application changes keeps the caret's distance from its end. */
async function openKeyboard(label: string) {
  const field = screen.getByLabelText(label);
  await fireEvent(field, 'focus');
  let text: string = field.props.value;
  let caret = text.length;
  const replace = async (count: number, typed: string) => {
    const behind = text.slice(caret);
    const before = text.slice(0, caret - count) + typed;
    await fireEvent.changeText(field, before + behind);
    text = field.props.value;
    caret = text.length - behind.length;
  };
  return {
    field,
    putCaretBehind(start: string) {
      caret = text.indexOf(start) + start.length;
    },
    deletes: () => replace(1, ''),
    async types(keys: string) {
      for (const key of keys) {
        await replace(0, key);
      }
    },
    pastes: (copied: string) => replace(0, copied),
  };
}

test.each<[type: string, value: MaskedInputValue, start: string, typed: string, corrected: TypedValue, left: string]>([
  ['accountNumber', '1234567', '123', '9', '1294567', '129456 7'],
  ['accountNumber', '100000', '10', '002', '10020000', '100200 00'],
  ['tin', '123456789', '123-4', '0', '123056789', '123-05-6789'],
  ['ein', '123456789', '1', '0', '023456789', '02-3456789'],
  ['routing', '011600062', '01', '2', '021600062', '0216-00062'],
  ['zipCode', '054011234', '054', '5', '055011234', '05501-1234'],
  ['phone', '8025550114', '(802) 5', '6', '8026550114', '(802) 655-0114'],
  ['dob', new Date(1990, 1, 28), '02/2', '1', new Date(1990, 1, 18), 'February 18, 1990'],
  ['phone', '2125550114', '(2', '3', '3125550114', '(312) 555-0114'],
])('%s: in %s the digit behind "%s" is corrected to %s', async (type, value, start, typed, corrected, left) => {
  const onValue = jest.fn();
  for (const enters of ['types', 'pastes'] as const) {
    await render(<InputMasked type={type} inputLabel="Number" value={value} onChangeText={onValue} />);
    const { field, putCaretBehind, ...keyboard } = await openKeyboard('Number');
    putCaretBehind(start);
    await keyboard.deletes();
    await keyboard[enters](typed);
    expect(onValue).toHaveBeenLastCalledWith(corrected);
    await fireEvent(field, 'blur');
    expect(field).toHaveDisplayValue(left);
  }
});

/** A field for account numbers on Android, with a keyboard for letters. */
async function openLetterKeyboard() {
  jest.replaceProperty(Platform, 'OS', 'android');
  const onValue = jest.fn();
  await render(<InputMasked type="accountNumber" keyboardType="default" inputLabel="Number" onChangeText={onValue} />);
  return onValue;
}

test('an account number is left alone under a keyboard that holds the word that is typed', async () => {
  const onValue = await openLetterKeyboard();
  const field = screen.getByLabelText('Number');
  await fireEvent(field, 'focus');
  let [before, word] = ['', ''];
  for (const key of 'HO4471B9') {
    word += key;
    await fireEvent.changeText(field, before + word);
    if (field.props.value !== before + word) {
      // Android forgets which part was the word when that changes, and the keyboard enters all of it once more.
      before = field.props.value;
    }
  }
  expect(onValue).toHaveBeenLastCalledWith('HO4471B9');
  await fireEvent(field, 'blur');
  expect(field).toHaveDisplayValue('HO4471 B9');
});

test('a pasted account number with a space at its end can be corrected on Android', async () => {
  const onValue = await openLetterKeyboard();
  const { putCaretBehind, pastes, deletes, types } = await openKeyboard('Number');
  await pastes('12345678 ');
  putCaretBehind('123');
  await deletes();
  await types('9');
  expect(onValue).toHaveBeenLastCalledWith('12945678');
});

test.each([
  ['1/5/1990', new Date(1990, 0, 5)],
  ['1/1/1990', new Date(1990, 0, 1)],
  ['12/2/1990', new Date(1990, 11, 2)],
])('a date that is typed as %s needs no zeros', async (typed, date) => {
  const onValue = jest.fn();
  await render(<InputMasked type="dob" inputLabel="Birthday" onChangeText={onValue} />);
  const { types } = await openKeyboard('Birthday');
  await types(typed);
  expect(onValue).toHaveBeenLastCalledWith(date);
});

test('a digit too many changes nothing, wherever it is typed', async () => {
  const onValue = jest.fn();
  await render(<InputMasked type="tin" inputLabel="Number" value="123456789" onChangeText={onValue} />);
  const { field, putCaretBehind, types } = await openKeyboard('Number');
  putCaretBehind('123-4');
  await types('0');
  expect(field).toHaveDisplayValue('123-45-6789');
  expect(onValue).not.toHaveBeenCalled();
});

test('an owner that takes its value back empties the field', async () => {
  const { rerender } = await render(<InputMasked type="currency" inputLabel="Amount" value="12.30" />);
  expect(screen.getByLabelText('Amount')).toHaveDisplayValue('$12.30');
  await rerender(<InputMasked type="currency" inputLabel="Amount" value={null} />);
  expect(screen.getByLabelText('Amount')).toHaveDisplayValue('');
});

test('cents are no value for a masked amount, which is in dollars', () => {
  const amount: Cents = 1230;
  // @ts-expect-error: they would be shown as a hundred times as much.
  expect(<InputMasked type="currency" value={amount} />).toBeDefined();
});

test('the older form knows its inputs by their marks, also inside another memo', () => {
  const inputs = [memo(FloatingLabelInput), InputMasked, KATextInput, 'input', null];
  expect(inputs.map(getInputKind)).toEqual(['floatingLabel', 'masked', 'floatingLabel', undefined, undefined]);
});

describe('a routing number', () => {
  const bank = setupPracticeBank();

  async function leaveWith(value: string) {
    const store = createTestStore();
    await signIn(store);
    const fetchApiWithAuth = selectAuthdFetchApi(store.getState());
    const draw = (number: string) => (
      <InputRoutingNumber label="Routing number" value={number} fetchApiWithAuth={fetchApiWithAuth} />
    );
    const { rerender } = await render(draw(value));
    const field = screen.getByLabelText('Routing number');
    await fireEvent(field, 'focus');
    await fireEvent(field, 'blur');
    return { field, change: (number: string) => rerender(draw(number)) };
  }
  const countLookUps = async () =>
    (await bank.requests()).filter(({ path }) => path.startsWith('institutions/')).length;

  test('has the name of its bank beside it, and no other number has', async () => {
    const { field, change } = await leaveWith('011600062');
    await waitFor(() => expect(field).toHaveDisplayValue('011600062 Lakeside Bank'));
    await change('011600063');
    expect(field).toHaveDisplayValue('011600063');
  });

  test('that no bank has stays as it is', async () => {
    const { field } = await leaveWith('123456789');
    await waitFor(async () => expect(await countLookUps()).toBe(1));
    expect(field).toHaveDisplayValue('123456789');
  });

  test.each(['01160006', '../users/'])('such as "%s" is not looked up', async (value) => {
    await leaveWith(value);
    expect(await countLookUps()).toBe(0);
  });
});
