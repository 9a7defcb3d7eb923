/*
 * Validates enrollments through a form state, as a screen would, and compares the complete error
 * object, so an unexpected extra message fails a case just as a missing one does. Each case
 * overrides a few fields of an enrollment that is valid by itself.
 */
import { createFormState } from '../../forms/formState';
import { type DirectDepositEnrollment, directDepositValidationSchema } from './form';

/**
 * `valueCents` is 0, which passes only while the method isn't "cents". The case of 0 cents relies
 * on this and changes just the method.
 */
const FILLED: DirectDepositEnrollment = {
  accountId: 'checking',
  employer: 'Sugarhouse School',
  allocationMethod: 'whole',
  valuePercent: '100',
  valueCents: 0,
};

const ofPaycheck = (valuePercent: string) => ({ allocationMethod: 'percentage', valuePercent }) as const;
/**
 * An empty percentage becomes 0 through the schema's default and "half" through its cast, so both
 * get the message for the minimum, not "Percentage required".
 */
const TOO_LITTLE = { valuePercent: 'Percentage cannot be less than 1%' };

test.each<[string, Partial<DirectDepositEnrollment>, errors: object]>([
  [
    'without an account and an employer is rejected',
    { accountId: '', employer: '' },
    { accountId: 'Account required', employer: 'Employer name required' },
  ],
  ['of the whole paycheck is valid', {}, {}],
  ['of the whole paycheck is valid although the hidden percentage is invalid', { valuePercent: '1.2.' }, {}],
  ['of 100 percent is valid', ofPaycheck('100'), {}],
  ['of 1 percent is valid', ofPaycheck('1'), {}],
  ['with an empty percentage is rejected', ofPaycheck(''), TOO_LITTLE],
  ['with a percentage that is not a number is rejected', ofPaycheck('half'), TOO_LITTLE],
  ['of more than 100 percent is rejected', ofPaycheck('101'), { valuePercent: 'Percentage cannot exceed 100%' }],
  ['of 1 cent is valid', { allocationMethod: 'cents', valueCents: 1 }, {}],
  ['of 0 cents is rejected', { allocationMethod: 'cents' }, { valueCents: 'Dollar amount cannot be less than $0.01' }],
])('a direct deposit %s', async (_name, values, errors) => {
  const form = createFormState({
    initialValues: { ...FILLED, ...values },
    validationSchema: directDepositValidationSchema,
  });
  expect(await form.actions.validateForm()).toEqual(errors);
});
