/*
 * Lays out the text and amount inputs with sample values, among them empty, wrong, read-only and
 * multi-line ones. Inputs that take their value from outside are wrapped in small components that
 * hold it in state, so that typing works on the page. A value given to such a wrapper is only the
 * starting one. State stays inside each wrapper, except for two name fields that share one value.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { Cents, Dollars } from '@/library';
import { FloatingAmountInput } from '@/ui/inputs/FloatingAmountInput';
import { FormError } from '@/ui/inputs/FormError';
import { GrowingTextInput } from '@/ui/inputs/GrowingTextInput';
import { InputMasked } from '@/ui/inputs/InputMasked';
import { InputRoutingNumber } from '@/ui/inputs/InputRoutingNumber';
import { SearchBar } from '@/ui/inputs/search';
import { VInputPassword } from '@/ui/inputs/VInputPassword';
import { VTextInput } from '@/ui/inputs/VTextInput';
import { KATextInput } from '@/ui/keyboard';
import { AmountInput } from '@/ui/money/AmountInput';
import { ComponentExample, Page } from '../ComponentExample';

/** Text input that stores its own value. */
function Text({ value: initialValue = '', ...props }: React.ComponentProps<typeof KATextInput>) {
  // The prop is read on the first render only; a different value passed later would not replace
  // what has been typed.
  const [value, setValue] = useState(initialValue);
  // The value and the handler come after the spread props, so the local state wins over a handler
  // passed in from outside.
  return <KATextInput {...props} value={value} onChangeText={setValue} />;
}

/**
 * Amounts are whole cents, so 1_248_016 stands for $12,480.16. Without an amount the field starts
 * at 0.
 */
function Amount({ amount: initialAmount = 0, ...props }: React.ComponentProps<typeof FloatingAmountInput>) {
  // The state also admits null, because the input may hand back null instead of a number.
  const [amount, setAmount] = useState<Cents | null>(initialAmount);
  return <FloatingAmountInput {...props} amount={amount} setAmount={setAmount} />;
}

/**
 * The blank lines show how the multi-line field treats paragraphs within its fixed height.
 */
const MESSAGE = 'The card reader at the sugarhouse took my card twice.\n\nPlease give one of the payments back.\n\nAda';

/**
 * Each key is both a type of InputMasked and the label of its field. The kind of value differs by
 * type: a Date, a number of dollars, or a string. Digits are kept as strings because a number
 * would lose the leading zeros of '05401' and '000123456789'. Months count from 0 in a Date, so
 * (1990, 1, 28) is 28 February. The satisfies check happens at compile time and leaves 1234.5 as
 * it is.
 */
const MASKED = {
  dob: new Date(1990, 1, 28),
  tin: '123456789',
  ein: '123456789',
  currency: 1234.5 satisfies Dollars,
  routing: '211691127',
  accountNumber: '000123456789',
  zipCode: '05401',
  phone: '8025550131',
};

function MaskedFieldExample({ type }: { type: keyof typeof MASKED }) {
  // One component serves all types, so the state has to admit every kind of value found in MASKED.
  // The sample is picked on the first render, so a change of type on a mounted field would keep
  // the old value.
  const [value, setValue] = useState<string | Dollars | Date>(MASKED[type]);
  return <InputMasked type={type} inputLabel={type} value={value} onChangeText={setValue} />;
}

function OlderFields() {
  // Both fields for the name use this value, so typing in one changes the other, and the look with
  // and without an error can be compared on the same text.
  const [text, setText] = useState('Ada Lindqvist');
  const [password, setPassword] = useState('maple-syrup');
  const [routingNumber, setRoutingNumber] = useState('211691127');
  return (
    <>
      <VTextInput label="Empty" placeholder="Placeholder" />
      <VTextInput label="Name" value={text} onChangeText={setText} />
      <View>
        <VTextInput error label="Name with an error" value={text} onChangeText={setText} />
        <FormError error="Please enter the name as it stands on the card" expanded />
      </View>
      <VInputPassword label="Password" value={password} onChangeText={setPassword} />
      <VInputPassword error label="New password" placeholder="New password" />
      <InputRoutingNumber label="Routing number" value={routingNumber} onChangeText={setRoutingNumber} />
    </>
  );
}

/**
 * The error of a text field can be one message or a list of them, and both forms are shown. Among
 * the amounts in cents, 250_000 is $2,500.00 and 99_999_999 is $999,999.99. The search bar has
 * autoFocus turned off so that opening the page doesn't put the cursor there.
 */
export function Fields() {
  return (
    <Page>
      <ComponentExample name="GrowingTextInput">
        <GrowingTextInput placeholder="Reply to message" defaultValue={'My card is lost.\nWhat now?'} />
      </ComponentExample>
      <ComponentExample name="FloatingLabelInput">
        <View>
          <Text label="First name" />
          <Text label="Last name" value="Lindqvist" />
          <Text label="E-mail" value="ada@mapleriver" error="Please enter a valid e-mail address" />
          <Text label="Account nickname" error={['Too short', 'Already used by another of your accounts']} />
          <Text label="Member number" value="100 482" editable={false} />
          <Text multiline label="Message" value={MESSAGE} customContainerStyle={{ height: 140 }} />
          <Text type="password" label="Password" value="maple-syrup" />
          <Text theme="neomorphic" label="Username" />
          <Text theme="neomorphic" label="Username" value="ada" />
        </View>
      </ComponentExample>
      <ComponentExample name="FloatingAmountInput">
        <View>
          <Amount label="Amount" />
          <Amount label="Amount" amount={1_248_016} />
          <Amount label="Whole dollars" amount={250_000} showDollars />
          <Amount label="Amount" amount={99_999_999} error="More than the account holds" />
        </View>
      </ComponentExample>
      <ComponentExample name="AmountInput">
        <AmountInput title="Spending limit (daily)" amount={250_000} showDollars />
      </ComponentExample>
      <ComponentExample name="SearchBar" isWide>
        <SearchBar autoFocus={false} searchOnKey onSearchTerm={() => {}} placeholder="Search transactions" />
      </ComponentExample>
      <ComponentExample name="VTextInput, VInputPassword and InputRoutingNumber">
        <OlderFields />
      </ComponentExample>
      <ComponentExample name="InputMasked">
        <MaskedFieldExample type="dob" />
        <MaskedFieldExample type="tin" />
        <MaskedFieldExample type="ein" />
        <MaskedFieldExample type="currency" />
        <MaskedFieldExample type="routing" />
        <MaskedFieldExample type="accountNumber" />
        <MaskedFieldExample type="zipCode" />
        <MaskedFieldExample type="phone" />
      </ComponentExample>
    </Page>
  );
}
