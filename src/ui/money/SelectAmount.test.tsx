import { act, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { openScreen } from 'testing/openScreen';
import { Button } from '@/ui/buttons/Button';
import { SelectAmount } from './SelectAmount';

jest.useFakeTimers();
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });

let reports: unknown[][];

function Payment({ minimum }: { minimum?: number }) {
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
        presetAmounts={least === undefined ? undefined : [{ amount: least, value: `Minimum: ${least}` }]}
      />
      <Button label="Another loan" onPress={() => setLeast(777)} />
    </>
  );
}

async function open(minimum?: number) {
  reports = [];
  await openScreen('Transfer', () => <Payment minimum={minimum} />);
}

async function choose(name: RegExp) {
  await user.press(screen.getByTestId('select-amount-dropdown'));
  await user.press(screen.getByRole('menuitem', { name }));
  await act(async () => jest.advanceTimersByTime(1000));
}

test('without offered amounts the member types one', async () => {
  await open();
  expect(screen.getByTestId('loan-amount-input')).toHaveProp('value', '$5.00');
  expect(screen.queryByTestId('select-amount-dropdown')).toBeNull();
});

test('an offered amount is taken and follows its loan, and one of their own begins at nothing', async () => {
  await open(12345);
  await choose(/Minimum/);
  await user.press(screen.getByRole('button', { name: 'Another loan' }));
  expect(screen.queryByTestId('loan-amount-input')).toBeNull();
  await choose(/Custom/);
  expect(screen.getByTestId('loan-amount-input')).toHaveProp('value', '$0.00');
  expect(reports).toEqual([[12345], [777], [0, false]]);
});

test('an own amount that is chosen first keeps what was typed', async () => {
  await open(12345);
  await choose(/Custom/);
  expect(screen.getByTestId('loan-amount-input')).toHaveProp('value', '$5.00');
  expect(reports).toEqual([]);
});
