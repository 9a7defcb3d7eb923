/*
 * Tests `SelectAmount` inside a small component that holds the amount and the preset, as a form
 * would. The tests choose menu items or switch the loan, then check which controls are visible and
 * what they show. `open` has to run first, because it renders the screen and empties `reports`.
 */
import { act, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { openScreen } from 'testing/openScreen';
import { Button } from '@/ui/buttons/Button';
import { SelectAmount } from './SelectAmount';

jest.useFakeTimers();
/**
 * The clock is fake, so `userEvent` has to advance it for its own delays to end.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });

/**
 * Arguments of the `setAmount` calls, in order. Complete lists are kept, so that a call with
 * `shouldValidate` differs from one without it.
 */
let reports: unknown[][];

/** Amount field for two loans. A loan's minimum payment is its only preset amount. */
function Payment({ minimum, next }: { minimum?: number; next: number }) {
  // In cents, which the field shows as $5.00.
  const [amount, setAmount] = useState(500);
  const [least, setLeast] = useState(minimum);
  return (
    <>
      <SelectAmount
        amount={amount}
        setAmount={(...given) => {
          reports.push(given);
          setAmount(given[0]);
        }}
        presetAmounts={least ? [{ amount: least, value: `Minimum: ${least}` }] : undefined}
      />
      <Button label="Another loan" onPress={() => setLeast(next)} />
    </>
  );
}

/**
 * `next` is the minimum payment after "Another loan" is pressed. With 0, `least` is falsy and the
 * second loan has no preset amounts.
 */
async function open(minimum?: number, next = 777) {
  reports = [];
  await openScreen('Transfer', () => <Payment minimum={minimum} next={next} />);
}

async function choose(name: RegExp) {
  await user.press(screen.getByTestId('select-amount-dropdown'));
  await user.press(screen.getByRole('menuitem', { name }));
  // Gives timers started by the choice a second to finish before the test goes on.
  await act(async () => jest.advanceTimersByTime(1000));
}

test('without preset amounts, the member types an amount', async () => {
  await open();
  expect(screen.getByTestId('loan-amount-input')).toHaveProp('value', '$5.00');
  expect(screen.queryByTestId('select-amount-dropdown')).toBeNull();
});

test('selecting another loan updates the preset amount, and "Custom amount" then starts at $0.00', async () => {
  await open(12345);
  await choose(/Minimum/);
  await user.press(screen.getByRole('button', { name: 'Another loan' }));
  expect(screen.queryByTestId('loan-amount-input')).toBeNull();
  await choose(/Custom/);
  expect(screen.getByTestId('loan-amount-input')).toHaveProp('value', '$0.00');
  // First the chosen minimum, then the minimum of the other loan, reported without a new choice,
  // and last the reset to 0, which must not be validated yet.
  expect(reports).toEqual([[12345], [777], [0, false]]);
});

test('selecting "Custom amount" keeps the current amount if no preset amount was selected', async () => {
  await open(12345);
  await choose(/Custom/);
  expect(screen.getByTestId('loan-amount-input')).toHaveProp('value', '$5.00');
  // The 500 wasn't a preset amount, so it can stay, and `setAmount` isn't called at all.
  expect(reports).toEqual([]);
});

test('a typed amount becomes the custom amount when preset amounts appear', async () => {
  await open();
  await user.press(screen.getByRole('button', { name: 'Another loan' }));
  expect(screen.getByTestId('loan-amount-input')).toHaveProp('value', '$5.00');
  expect(screen.getByTestId('select-amount-dropdown')).toHaveAccessibilityValue({ text: 'Custom amount' });
});

test('selecting a loan without preset amounts resets a selected preset amount to $0.00', async () => {
  await open(12345, 0);
  await choose(/Minimum/);
  await user.press(screen.getByRole('button', { name: 'Another loan' }));
  expect(screen.getByTestId('loan-amount-input')).toHaveProp('value', '$0.00');
});
