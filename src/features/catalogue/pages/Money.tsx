/*
 * Shows the amount inputs and detail rows of money screens. All the inputs work on one shared
 * amount in cents, so a change in one appears in the others, while the detail rows are fixed. The
 * examples come in a fragment without a page, so they have to be placed inside a page that another
 * component provides.
 */
import { useState } from 'react';
import { type Cents, cents } from '@/library';
import { CopyableCell } from '@/ui/money/CopyableCell';
import { DetailRow } from '@/ui/money/DetailRow';
import { Header } from '@/ui/money/Header';
import { RowAmountInput } from '@/ui/money/RowAmountInput';
import { SelectAmount } from '@/ui/money/SelectAmount';
import { TimeValue } from '@/ui/money/TimeValue';
import { TransferAmountInput } from '@/ui/money/TransferAmountInput';
import { Subheading } from '@/ui/screens/Subheading';
import { ComponentExample } from '../ComponentExample';

/**
 * The text is written by hand and isn't derived from the amount, so 12345 cents and $123.45 have
 * to be changed together.
 */
const MINIMUM = [{ amount: cents(12345), value: '$123.45 (Minimum payment)' }];

function Amounts() {
  // Starts at 123456 cents, which is $1,234.56.
  const [amount, setAmount] = useState<Cents>(cents(123456));
  // Adapts the state setter to inputs that report a field name along with the value. There is just
  // one field, so the name is ignored. SelectAmount takes the plain setter instead.
  const setFieldValue = (_name: 'amount', next: Cents) => setAmount(next);
  return (
    <>
      <TransferAmountInput doNotFocus value={amount} setFieldValue={setFieldValue} />
      <TransferAmountInput doNotFocus value={amount} setFieldValue={setFieldValue} error="Enter an amount" />
      <RowAmountInput amount={amount} setFieldValue={setFieldValue} />
      <SelectAmount amount={amount} setAmount={setAmount} />
      <SelectAmount selectorType="floatingLabel" amount={amount} setAmount={setAmount} presetAmounts={MINIMUM} />
    </>
  );
}

/** Components of the payment and transfer screens. */
export function Money() {
  // The Memo row has no value, to show the empty case. The payment ID is 18 characters long and so
  // exceeds its maxLength of 15. The time ends in Z, which makes it UTC.
  return (
    <>
      <ComponentExample name="Header">
        <Header title="Review your transfer" step={2} />
      </ComponentExample>
      <ComponentExample name="TransferAmountInput, RowAmountInput and SelectAmount">
        <Amounts />
      </ComponentExample>
      <ComponentExample name="DetailRow, CopyableCell and TimeValue">
        <Subheading text="Details" />
        <DetailRow label="From" value="Everyday Checking - 3817" pad={false} />
        <DetailRow label="Memo" />
        <DetailRow label="Submitted" value={<TimeValue time="2024-03-05T17:41:00Z" />} />
        <DetailRow label="Payment ID" value={<CopyableCell value="20240305-0001-7734" maxLength={15} />} />
      </ComponentExample>
    </>
  );
}
