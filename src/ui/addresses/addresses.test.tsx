/*
 * Checks the address code from its text functions up to complete forms. The rendered tests find
 * fields by test ID: `AddressForm` adds the prefix `form-address-`, while a bare `AddressFormPart`
 * has none, hence `state-input`. The results of an edit are read from `onSubmit`, from
 * `handleChanges` or from what a field displays.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { renderInApp } from 'testing/renderApp';
import { createForm } from '@/library';
import { Form, formAdapters } from '@/ui/forms';
import { AddressForm } from './AddressForm';
import { AddressFormPart } from './AddressFormPart';
import { formatAddressText, truncateStateName } from './addressValues';

/**
 * The zip code has a hyphen on purpose, because saved addresses can contain one although the form
 * stores typed digits without it.
 */
const HOME = {
  streetAddress: '8 Sugarhouse Lane',
  streetAddress2: 'Apt 4',
  city: 'Maple River',
  state: 'VT',
  zipCode: '05401-1234',
  country: 'US',
};

// Each row replaces some fields of `HOME`. The apartment " " must be dropped like an empty one,
// and the row with only a state shows that empty groups leave no stray comma.
test.each([
  ['with all fields', {}, '8 Sugarhouse Lane Apt 4 Maple River, VT 05401-1234, US'],
  ['without an apartment', { streetAddress2: ' ' }, '8 Sugarhouse Lane Maple River, VT 05401-1234, US'],
  [
    'in another country',
    { state: 'QC', zipCode: 'H2X 1Y4', country: 'CA' },
    '8 Sugarhouse Lane Apt 4 Maple River, QC H2X 1Y4, CA',
  ],
  ['with only a state', { streetAddress: '', streetAddress2: '', city: '', zipCode: '', country: '' }, 'VT'],
])('formatAddressText returns an address %s on one line', (_name, changes, line) => {
  expect(formatAddressText({ ...HOME, ...changes })).toBe(line);
});

test('state names of more than 15 characters are truncated, but keep their code', () => {
  // Without their codes, the names have 20, 13 and 10 characters, so only the first exceeds the
  // limit.
  const names = ['District of Columbia (DC)', 'Massachusetts (MA)', 'California (CA)'];
  expect(names.map(truncateStateName)).toEqual(['District of Col... (DC)', 'Massachusetts (MA)', 'California (CA)']);
});

test('the address form rejects an empty zip code, and submits a valid one without its hyphen', async () => {
  const onSubmit = jest.fn();
  await renderInApp(<AddressForm address={HOME} onSubmit={onSubmit} />);
  await userEvent.clear(screen.getByTestId('form-address-zip-input'));
  await userEvent.press(screen.getByText('Change address'));
  expect(await screen.findByText('Required')).toBeOnTheScreen();
  // Typing appends to the present text, so this relies on the field having been cleared above.
  await userEvent.type(screen.getByTestId('form-address-zip-input'), '054029999');
  expect(screen.getByTestId('form-address-zip-input')).toHaveProp('value', '05402-9999');
  await userEvent.press(screen.getByText('Change address'));
  // Expecting exactly one call also proves that the first press, with the empty zip code,
  // submitted nothing.
  expect(onSubmit.mock.calls).toEqual([[{ ...HOME, zipCode: '054029999' }, expect.anything()]]);
});

test('the state field shows only the code of the selected state, but its open list shows full names', async () => {
  await renderInApp(
    <Form initialValues={HOME} onSubmit={() => {}}>
      {() => <AddressFormPart />}
    </Form>,
  );
  expect(screen.getByText('VT')).toBeOnTheScreen();
  await userEvent.press(screen.getByTestId('state-input'));
  // The checked radio is the item for VT. Its name comes from the full label, not from the short
  // one that the closed field displays.
  expect(screen.getByRole('radio', { checked: true })).toHaveAccessibleName('Vermont (VT)');
});

// "H2X 1Y4" doesn't match the US pattern and is cleared, while five digits are kept.
test.each([
  ['H2X 1Y4', ''],
  ['05401', '05401'],
])('selecting a US state changes the country to US, and the zip code "%s" to "%s"', async (zipCode, kept) => {
  const onChange = jest.fn();
  await renderInApp(
    <Form initialValues={{ ...HOME, state: 'QC', zipCode, country: 'CA' }} onSubmit={() => {}}>
      {() => <AddressFormPart hideCountryCode handleChanges={onChange} />}
    </Form>,
  );
  await userEvent.press(screen.getByTestId('state-input'));
  await userEvent.press(screen.getByText('Vermont (VT)'));
  // Compares the whole address: besides the state, the country must have changed from CA to US,
  // although its field is hidden.
  expect(onChange).toHaveBeenLastCalledWith({ ...HOME, zipCode: kept });
});

/**
 * Names its field `town`, so the test also shows that a bound field needs no matching name in the
 * other form.
 */
const payeeForm = createForm({ initialValues: { town: 'Plum Hollow' } });

function PayeeAddress({ onChange }: { onChange(address: object): void }) {
  const payee = payeeForm.useForm();
  return (
    <Form initialValues={HOME} onSubmit={() => {}}>
      {() => <AddressFormPart handleChanges={onChange} fieldProps={{ city: formAdapters.input(payee, 'town') }} />}
    </Form>
  );
}

test('an address field that is bound to another form changes only the value in that form', async () => {
  const onChange = jest.fn();
  await renderInApp(
    <payeeForm.Provider>
      <PayeeAddress onChange={onChange} />
    </payeeForm.Provider>,
  );
  await userEvent.type(screen.getByTestId('city-input'), ' East');
  expect(screen.getByTestId('city-input')).toHaveProp('value', 'Plum Hollow East');
  // The single call is the initial one. Typing never reached the address form, because the props
  // in `fieldProps.city` are spread after the field's own and replace its value and handlers.
  expect(onChange.mock.calls).toEqual([[HOME]]);
});
