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

test('the label floats up with the first typed letter, even before the parent has updated `value`', async () => {
  await render(<FloatingLabelInput label="Name" value="" />);
  expect(isLabelFloating()).toBe(false);
  await fireEvent.changeText(screen.getByLabelText('Name'), 'A');
  expect(isLabelFloating()).toBe(true);
});

test('the label floats above a default value, a placeholder and a cleared amount of $0.00', async () => {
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
])('a field with the error %j shows the messages %j', async (error, lines) => {
  await render(<FloatingLabelInput label="Name" error={error} />);
  expect(screen.queryAllByTestId('form-error-text').map(({ props }) => props.children)).toEqual(lines);
});

test.each([
  ['KATextInput', KATextInput],
  ['VTextInput', VTextInput],
])('%s converts the digits of an Arabic number pad to 0-9', async (_name, Field) => {
  const store = jest.fn();
  await render(<Field label="Check number" keyboardType="number-pad" onChangeText={store} />);
  await fireEvent.changeText(screen.getByLabelText('Check number'), '\u0661\u0660\u06f7');
  expect(store.mock.calls).toEqual([['107']]);
});

test.each([
  ['a username keeps its Arabic digits', 'default', 'sara\u0661', 'sara\u0661'],
  [
    'an email address loses the trailing space that keyboards add to suggestions',
    'email-address',
    'sara@c.example ',
    'sara@c.example',
  ],
] as const)('%s', async (_name, keyboardType, typed, read) => {
  const store = jest.fn();
  await render(<KATextInput label="Name" keyboardType={keyboardType} onChangeText={store} />);
  await fireEvent.changeText(screen.getByLabelText('Name'), typed);
  expect(store.mock.calls).toEqual([[read]]);
});

test('a password is hidden until the member presses "Show password"', async () => {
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
    'FloatingLabelInput',
    (onChangeText: jest.Mock) => <FloatingLabelInput type="password" label="Word" onChangeText={onChangeText} />,
  ],
  ['VInputPassword', (onChangeText: jest.Mock) => <VInputPassword label="Word" onChangeText={onChangeText} />],
])('%s restores the plain quotation marks and dashes that iOS replaces in a visible password', async (_name, draw) => {
  const store = jest.fn();
  await render(draw(store));
  const field = screen.getByLabelText('Word');
  await fireEvent(field, 'focus');
  await fireEvent.changeText(field, 'it’s');
  await userEvent.press(screen.getByRole('button', { name: 'Show password' }));
  await fireEvent.changeText(field, 'it’s “so”—');
  expect(store.mock.calls).toEqual([['it’s'], ['it\'s "so"--']]);
});

test('screen readers can read the value of a text field, but not of a password field', async () => {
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

test('typed digits fill an amount from the right, and digits beyond the maximum are ignored', async () => {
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

test('focusing an amount field selects the amount, and later taps move the cursor to the end', async () => {
  jest.useFakeTimers();
  await render(<FloatingAmountInput label="Amount" amount={500} />);
  const field = screen.getByLabelText('Amount');
  const select = (start: number, end: number) =>
    fireEvent(field, 'selectionChange', { nativeEvent: { selection: { start, end } } });
  await fireEvent(field, 'focus');
  expect(field).toHaveProp('selection', { start: 0, end: 5 });
  // The tap that focused the field also moves the cursor.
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

test('an incomplete or impossible date clears the value, but the typed text stays in the field', async () => {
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

/** Simulates typing on a phone. After the application changes the text, the cursor keeps its distance from the end. */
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
])(
  'in the %s %s, replacing the last digit of "%s" with "%s" leaves the other digits unchanged',
  async (type, value, start, typed, corrected, left) => {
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
  },
);

/** Renders an account number field on Android, with a keyboard that has letters. */
async function openLetterKeyboard() {
  jest.replaceProperty(Platform, 'OS', 'android');
  const onValue = jest.fn();
  await render(<InputMasked type="accountNumber" keyboardType="default" inputLabel="Number" onChangeText={onValue} />);
  return onValue;
}

test('an Android keyboard that composes whole words does not insert an account number twice', async () => {
  const onValue = await openLetterKeyboard();
  const field = screen.getByLabelText('Number');
  await fireEvent(field, 'focus');
  let [before, word] = ['', ''];
  for (const key of 'HO4471B9') {
    word += key;
    await fireEvent.changeText(field, before + word);
    if (field.props.value !== before + word) {
      // If the application changes the text, Android loses the composed word, and the keyboard inserts it again.
      before = field.props.value;
    }
  }
  expect(onValue).toHaveBeenLastCalledWith('HO4471B9');
  await fireEvent(field, 'blur');
  expect(field).toHaveDisplayValue('HO4471 B9');
});

test('a pasted account number with a trailing space can be edited on Android', async () => {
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
])('the date %s is accepted without leading zeros', async (typed, date) => {
  const onValue = jest.fn();
  await render(<InputMasked type="dob" inputLabel="Birthday" onChangeText={onValue} />);
  const { types } = await openKeyboard('Birthday');
  await types(typed);
  expect(onValue).toHaveBeenLastCalledWith(date);
});

test('a digit typed in the middle of a number with its maximum length is ignored', async () => {
  const onValue = jest.fn();
  await render(<InputMasked type="tin" inputLabel="Number" value="123456789" onChangeText={onValue} />);
  const { field, putCaretBehind, types } = await openKeyboard('Number');
  putCaretBehind('123-4');
  await types('0');
  expect(field).toHaveDisplayValue('123-45-6789');
  expect(onValue).not.toHaveBeenCalled();
});

test('a masked input is cleared when the parent sets its value to null', async () => {
  const { rerender } = await render(<InputMasked type="currency" inputLabel="Amount" value="12.30" />);
  expect(screen.getByLabelText('Amount')).toHaveDisplayValue('$12.30');
  await rerender(<InputMasked type="currency" inputLabel="Amount" value={null} />);
  expect(screen.getByLabelText('Amount')).toHaveDisplayValue('');
});

test('a masked currency input expects dollars, so TypeScript rejects an amount in cents', () => {
  const amount: Cents = 1230;
  // @ts-expect-error: cents would be shown as a hundred times the amount.
  expect(<InputMasked type="currency" value={amount} />).toBeDefined();
});

test('getInputKind returns the kind of an input, even inside `memo`, and undefined for other elements', () => {
  const inputs = [memo(FloatingLabelInput), InputMasked, KATextInput, 'input', null];
  expect(inputs.map(getInputKind)).toEqual(['floatingLabel', 'masked', 'floatingLabel', undefined, undefined]);
});

describe('InputRoutingNumber', () => {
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

  test('a routing number field shows the bank name after blur, and hides it when the number changes', async () => {
    const { field, change } = await leaveWith('011600062');
    await waitFor(() => expect(field).toHaveDisplayValue('011600062 Lakeside Bank'));
    await change('011600063');
    expect(field).toHaveDisplayValue('011600063');
  });

  test('an unknown routing number is shown without the name of a bank', async () => {
    const { field } = await leaveWith('123456789');
    await waitFor(async () => expect(await countLookUps()).toBe(1));
    expect(field).toHaveDisplayValue('123456789');
  });

  test.each(['01160006', '../users/'])('the invalid routing number "%s" is not sent to the server', async (value) => {
    await leaveWith(value);
    expect(await countLookUps()).toBe(0);
  });
});
