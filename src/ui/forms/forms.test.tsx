/*
 * Exercises forms mostly as a member would: small forms are rendered, typed into and pressed, and
 * the tests check the screen and the calls to `onSubmit`. `BankForm` serves the first three tests,
 * with either a schema or a validation function, and `LoanForm` the one about changed initial
 * values. The two tables run validation rules directly, without a form. The last test calls the
 * adapters on a form made with `createForm`.
 */
import { act, renderHook, screen, userEvent, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';
import { renderInApp } from 'testing/renderApp';
import { object } from 'yup';
import { createForm, zeroCents } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { Checkbox } from '@/ui/inputs/choices/Checkbox';
import { Dropdown } from '@/ui/inputs/choices/Dropdown';
import { RadioButtons } from '@/ui/inputs/choices/RadioButtons';
import { FloatingAmountInput } from '@/ui/inputs/FloatingAmountInput';
import { FloatingLabelInput } from '@/ui/inputs/FloatingLabelInput';
import { Form, type FormHandle, formAdapters, validation } from '.';

const SCHEMA = object({ name: validation.required, routing: validation.numbers.routingNumber });
const EMPTY = { name: '', routing: '' };
type Values = typeof EMPTY;

interface BankFormProps {
  onSubmit(values: Values): unknown;
  /**
   * An empty string as the message means that the field has no error.
   */
  validate?(values: Values): { name: string };
  handle?: React.Ref<FormHandle<Values>>;
}

/**
 * A `validate` function takes the place of the schema, so a test uses one or the other and never
 * both.
 */
function BankForm({ onSubmit, validate, handle }: BankFormProps) {
  return (
    <Form
      initialValues={EMPTY}
      validationSchema={validate ? undefined : SCHEMA}
      validate={validate}
      onSubmit={onSubmit}
      innerRef={handle}
    >
      {({ Field, handleSubmit, isSubmitting, SubmitErrorToast }) => (
        <>
          {(['name', 'routing'] as const).map((name) => (
            <Field key={name} name={name}>
              {(field) => <FloatingLabelInput testID={name} {...field} />}
            </Field>
          ))}
          <Button label="Save" disabled={isSubmitting} onPress={handleSubmit} />
          <SubmitErrorToast config={{ kind: 'error', message: 'Please check the form.' }} />
        </>
      )}
    </Form>
  );
}

/**
 * Looks the button up on each call, so it presses the one that is on the screen at that moment.
 */
const save = () => userEvent.press(screen.getByRole('button', { name: 'Save' }));

test('a form shows errors on blur and after a rejected submission, and submits only valid values', async () => {
  const onSubmit = jest.fn();
  await renderInApp(<BankForm onSubmit={onSubmit} />);
  // The last digit breaks the checksum, which weights the digits 3, 7, 1 in turn and must be
  // divisible by 10. 211370545 gives 30 + 84 + 6 = 120, but with a final 6 the sum is 121.
  await userEvent.type(screen.getByTestId('routing'), '211370546');
  expect(await screen.findByText('Enter a valid routing number')).toBeOnTheScreen();
  // The name is empty too, but that field hasn't been left yet, so its error stays hidden until
  // the form is submitted.
  expect(screen.queryByText('Required')).toBeNull();

  await save();
  expect(await screen.findByText('Required')).toBeOnTheScreen();
  expect(await screen.findByText('Please check the form.')).toBeOnTheScreen();
  expect(onSubmit).not.toHaveBeenCalled();

  await userEvent.type(screen.getByTestId('name'), 'Lakeside');
  // The name is valid now, but the routing number still isn't, so the toast has to stay.
  expect(screen.getByText('Please check the form.')).toBeOnTheScreen();
  // `type` appends to the existing text, so the wrong number has to be cleared first.
  await userEvent.clear(screen.getByTestId('routing'));
  await userEvent.type(screen.getByTestId('routing'), '211370545');
  await waitFor(() => expect(screen.queryByText('Please check the form.')).toBeNull());
  await save();
  // Comparing all calls also proves that the rejected submission above never reached `onSubmit`.
  expect(onSubmit.mock.calls).toEqual([[{ name: 'Lakeside', routing: '211370545' }, expect.anything()]]);
});

test('a double tap submits a form once', async () => {
  // The promise never settles, so the first submission is still running when the second tap
  // arrives.
  const onSubmit = jest.fn(() => new Promise(() => {}));
  await renderInApp(<BankForm onSubmit={onSubmit} validate={() => ({ name: '' })} />);
  // Keeps the handler of one render and calls it twice in a row. No render can disable the button
  // between the two calls, so the form itself has to ignore the second one.
  const { onClick } = screen.getByRole('button', { name: 'Save' }).props;
  await act(async () => {
    onClick({ stopPropagation() {} });
    onClick({ stopPropagation() {} });
  });
  expect(onSubmit).toHaveBeenCalledTimes(1);
});

test('a form can be validated by a function, and its ref can set and reset values', async () => {
  const handle = createRef<FormHandle<Values>>();
  const onSubmit = jest.fn();
  const validate = ({ name }: Values) => ({ name: name === '' ? 'Who?' : '' });
  await renderInApp(<BankForm onSubmit={onSubmit} validate={validate} handle={handle} />);
  await save();
  expect(await screen.findByText('Who?')).toBeOnTheScreen();
  await act(async () => handle.current?.setFieldValue('name', 'Ada'));
  // The message has to disappear without any typing or blur, just because the value was set
  // through the ref.
  expect(screen.queryByText('Who?')).toBeNull();
  await act(async () => handle.current?.resetForm());
  expect(screen.getByTestId('name')).toHaveProp('value', '');
});

/**
 * The types of these values steer the fields: `onChange` toggles a boolean such as `isLoud`, but
 * stores the id that a radio button passes for `channel`.
 */
const ALERT = { amount: zeroCents, channel: '', state: 'VT', isLoud: false };

test('`{...field}` binds amount inputs, radio buttons, dropdowns and checkboxes to the form', async () => {
  const onSubmit = jest.fn();
  const choices = { push: 'Push', email: 'E-mail' };
  await renderInApp(
    <Form initialValues={ALERT} onSubmit={onSubmit}>
      {({ Field, handleSubmit }) => (
        <>
          <Field name="amount">{(field) => <FloatingAmountInput label="Amount" {...field} />}</Field>
          <Field name="channel">
            {(field) => (
              <RadioButtons options={Object.entries(choices).map(([id, label]) => ({ id, label }))} {...field} />
            )}
          </Field>
          <Field name="state">
            {(field) => <Dropdown label="State" items={[{ label: 'Vermont', value: 'VT' }]} {...field} />}
          </Field>
          <Field name="isLoud">{(field) => <Checkbox label="Loud" {...field} />}</Field>
          <Button label="Save" onPress={handleSubmit} />
        </>
      )}
    </Form>,
  );
  // The typed digits are stored as the number 1234, not as text.
  await userEvent.type(screen.getByTestId('amount-input'), '1234');
  await userEvent.press(screen.getByRole('radio', { name: 'E-mail' }));
  await userEvent.press(screen.getByText('Vermont'));
  // Selecting the same state again deselects it.
  await userEvent.press(screen.getByRole('radio', { name: 'Vermont' }));
  await userEvent.press(screen.getByRole('checkbox'));
  await save();
  // The deselected dropdown passes null, and the field stores an empty string instead because its
  // value was a string, "VT".
  const saved = { amount: 1234, channel: 'email', state: '', isLoud: true };
  expect(onSubmit.mock.calls).toEqual([[saved, expect.anything()]]);
});

/**
 * The prop feeds an initial value, so rendering again with another prop changes the initial values
 * of a mounted form.
 */
function LoanForm({ minimumPayment }: { minimumPayment: string }) {
  return (
    <Form initialValues={{ amount: minimumPayment, memo: '' }} onSubmit={() => {}}>
      {({ Field }) => (
        <>
          <Field name="amount">{(field) => <FloatingLabelInput testID="amount" {...field} />}</Field>
          <Field name="memo">{(field) => <FloatingLabelInput testID="memo" {...field} />}</Field>
        </>
      )}
    </Form>
  );
}

test('changed initial values update only the fields that the member has not edited', async () => {
  const { rerender } = await renderInApp(<LoanForm minimumPayment="80" />);
  // Edits only the memo, so the amount is still free to follow the initial values.
  await userEvent.type(screen.getByTestId('memo'), 'May');
  await rerender(<LoanForm minimumPayment="95" />);
  expect(screen.getByTestId('amount')).toHaveProp('value', '95');
  expect(screen.getByTestId('memo')).toHaveProp('value', 'May');
  // Typing appends, so "95" becomes "950". From here on the amount counts as edited, and the next
  // change of the initial value must not replace it.
  await userEvent.type(screen.getByTestId('amount'), '0');
  await rerender(<LoanForm minimumPayment="80" />);
  expect(screen.getByTestId('amount')).toHaveProp('value', '950');
});

// Each row has a name, a rule, values that must pass and values that must fail, many of them at a
// limit. An account number is a digit followed by 3 to 16 digits or equals signs, so "123" is too
// short, 18 digits are too many and "=1234" starts wrongly. A member number may be a single digit.
// Nine zeros have a checksum of 0, which is divisible by 10, so the routing rule must refuse them
// for another reason.
test.each<[string, { isValidSync(value: unknown): boolean }, accepted: unknown[], refused: unknown[]]>([
  ['amounts', validation.money.positiveAmount, [1, 1999], [0, -5, null, undefined]],
  ['account numbers', validation.numbers.accountNumber, ['1234', '1234=56'], ['', '123', '=1234', '1'.repeat(18)]],
  ['member numbers', validation.numbers.memberNumber, ['7', '1234=56'], ['', '=42', '1'.repeat(18)]],
  ['routing numbers', validation.numbers.routingNumber, ['211370545'], ['211370546', '21137054', '000000000']],
  ['phone numbers', validation.numbers.phoneNumber, ['8025550131', '+1 (802) 555-0131'], ['5550131', '']],
  ['email addresses', validation.contact.emailAddress, ['a.b@c.example'], ['a@b', 'a b@c.example']],
  ['usernames', validation.contact.username, ['ada.lind-1_a'], ['ada', 'ada lindqvist', 'adä.lind']],
  [
    'street addresses',
    validation.contact.streetAddressDisallowPoBox,
    ['8 Sugarhouse Lane'],
    ['PO Box 12', 'P.O. Box 9'],
  ],
  ['nicknames with a maximum length', validation.contact.nickname.max(3), ['Fun'], ['Funds']],
])('the rule for %s accepts valid values and rejects invalid ones', (_name, rule, accepted, refused) => {
  // Comparing the misjudged values with an empty list makes a failure print exactly those values,
  // where a boolean would hide them.
  expect(accepted.filter((value) => !rule.isValidSync(value))).toEqual([]);
  expect(refused.filter((value) => rule.isValidSync(value))).toEqual([]);
});

test.each([
  ['US', '05401-1234', true],
  ['US', 'K1A 0B1', false],
  ['CA', 'K1A 0B1', true],
])('in the country %s, the zip code %s is valid: %s', (country, zipCode, isRight) => {
  // The zip code rule looks at the `country` next to it, so both must be in one object. "K1A 0B1"
  // passes for CA because the pattern applies only if the country is empty or "US".
  const address = object({ zipCode: validation.contact.zipCode, country: validation.contact.countryAlpha2 });
  expect(address.isValidSync({ zipCode, country })).toBe(isRight);
});

const alertForm = createForm<{ rule: string | null; tags: Record<string, string> | null; address: { city: string } }>({
  initialValues: { rule: 'RRULE:FREQ=WEEKLY;BYDAY=MO', tags: { a: 'One', b: 'Two' }, address: { city: '' } },
});

test('form adapters convert recurrence rules to weekdays and back, and update nested fields', async () => {
  // The hook finds its form through the provider, so the two must come from the same `createForm`
  // call.
  const { result } = await renderHook(alertForm.useForm, { wrapper: alertForm.Provider });
  const form = result.current;
  expect(formAdapters.rruleString(form, 'rule').selectedWeekdays).toEqual([0]);
  // Makes three writes to one form object without a render in between. Each must build on the one
  // before, or the last would undo the others. The weekdays are deliberately out of order, to show
  // that the rule lists them sorted.
  await act(async () => {
    formAdapters.rruleString(form, 'rule').onUpdateWeekdays([4, 0]);
    formAdapters.multiSelect(form, 'tags').onRemoveOption('a');
    formAdapters.input(form, 'address.city').onChangeText('Maple River');
  });
  // The form object from before the changes shows the new values, so `result.current` needn't be
  // read again.
  expect(form.values).toEqual({
    rule: 'RRULE:FREQ=WEEKLY;BYDAY=MO,FR',
    tags: { b: 'Two' },
    address: { city: 'Maple River' },
  });
  // This is the rule that `onUpdateWeekdays` writes for an empty selection, so it has to be read
  // back as no weekdays.
  await act(async () => form.setFieldValue('rule', 'RRULE:FREQ=WEEKLY;BYDAY='));
  expect(formAdapters.rruleString(form, 'rule').selectedWeekdays).toEqual([]);
});
