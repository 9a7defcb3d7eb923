import { createFormState } from '../../forms/formState';
import { emptyWire, type TemplateWireValues, templateWireSchema } from './forms';

const OPEN = { id: 'rent' };
const FIXED = { id: 'rent', amount: 90000, memo: 'Rent', wire_reason: 'Services' };
const FILLED = { amount: 1, memo: 'm'.repeat(140), wireReason: 'Goods' };

test.each<[string, Partial<TemplateWireValues>, errors: object]>([
  ['a template that says everything', { fedwireTemplate: FIXED }, {}],
  ['all that the template leaves open', { fedwireTemplate: OPEN, ...FILLED }, {}],
  [
    'none of it',
    { fedwireTemplate: OPEN },
    { amount: 'Please enter a positive amount.', memo: 'Required', wireReason: 'Required' },
  ],
  [
    'too long a memo',
    { fedwireTemplate: OPEN, ...FILLED, memo: 'm'.repeat(141) },
    { memo: 'Memo cannot exceed 140 characters' },
  ],
  ['no template', FILLED, { fedwireTemplate: 'Required' }],
])('a wire with %s', async (_name, values, errors) => {
  const form = createFormState({
    initialValues: { ...emptyWire, fedwireTemplateId: 'rent', ...values },
    validationSchema: templateWireSchema,
  });
  expect(await form.actions.validateForm()).toEqual(errors);
});
