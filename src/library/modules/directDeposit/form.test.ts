import { createFormState } from '../../forms/formState';
import { type DirectDepositEnrollment, directDepositValidationSchema } from './form';

const FILLED: DirectDepositEnrollment = {
  accountId: 'checking',
  employer: 'Sugarhouse School',
  allocationMethod: 'whole',
  valuePercent: '100',
  valueCents: 0,
};

const ofPaycheck = (valuePercent: string) => ({ allocationMethod: 'percentage', valuePercent }) as const;
const TOO_LITTLE = { valuePercent: 'Percentage cannot be less than 1%' };

test.each<[string, Partial<DirectDepositEnrollment>, errors: object]>([
  [
    'nothing filled in',
    { accountId: '', employer: '' },
    { accountId: 'Account required', employer: 'Employer name required' },
  ],
  ['the whole paycheck', {}, {}],
  ['the whole, after half a percentage was typed', { valuePercent: '1.2.' }, {}],
  ['all percent', ofPaycheck('100'), {}],
  ['one percent', ofPaycheck('1'), {}],
  ['no percentage', ofPaycheck(''), TOO_LITTLE],
  ['a percentage that is no number', ofPaycheck('half'), TOO_LITTLE],
  ['more than there is', ofPaycheck('101'), { valuePercent: 'Percentage cannot exceed 100%' }],
  ['a cent', { allocationMethod: 'cents', valueCents: 1 }, {}],
  ['no amount', { allocationMethod: 'cents' }, { valueCents: 'Dollar amount cannot be less than $0.01' }],
])('a direct deposit of %s', async (_name, values, errors) => {
  const form = createFormState({
    initialValues: { ...FILLED, ...values },
    validationSchema: directDepositValidationSchema,
  });
  expect(await form.actions.validateForm()).toEqual(errors);
});
