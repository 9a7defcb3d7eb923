/*
 * Checks which fields the schema demands of a wire, depending on the values its template already
 * has. Each case overlays its values on an empty wire and compares the complete set of errors, so
 * an unexpected extra error fails it too.
 */
import { createFormState } from '../../forms/formState';
import { emptyWire, type TemplateWireValues, templateWireSchema } from './forms';

const OPEN = { id: 'rent' };
const FIXED = { id: 'rent', amount: 90000, memo: 'Rent', wire_reason: 'Services' };
/**
 * The smallest positive whole amount and a memo of exactly 140 characters, so the valid case
 * covers both limits from the permitted side.
 */
const FILLED = { amount: 1, memo: 'm'.repeat(140), wireReason: 'Goods' };

test.each<[string, Partial<TemplateWireValues>, errors: object]>([
  ['from a template with all values is valid', { fedwireTemplate: FIXED }, {}],
  ['from a template without values is valid if the sender fills them in', { fedwireTemplate: OPEN, ...FILLED }, {}],
  [
    'from a template without values is rejected if the sender leaves them empty',
    { fedwireTemplate: OPEN },
    { amount: 'Please enter a positive amount.', memo: 'Required', wireReason: 'Required' },
  ],
  [
    'with a memo of more than 140 characters is rejected',
    { fedwireTemplate: OPEN, ...FILLED, memo: 'm'.repeat(141) },
    { memo: 'Memo cannot exceed 140 characters' },
  ],
  ['without a template is rejected', FILLED, { fedwireTemplate: 'Required' }],
])('a wire %s', async (_name, values, errors) => {
  const form = createFormState({
    initialValues: { ...emptyWire, fedwireTemplateId: 'rent', ...values },
    validationSchema: templateWireSchema,
  });
  expect(await form.actions.validateForm()).toEqual(errors);
});
