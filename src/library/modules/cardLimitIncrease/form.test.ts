import { createFormState } from '../../forms/formState';
import { type CardLimitIncreaseValues, createCardLimitValidationSchema, type MaximumLimits } from './form';

const translations = { getString: (_id: string, _values?: object | null, english = '') => english };
const STORED = { atm_limit: 50000, pos_limit: 250000 };
const ATM = { limitsEnabled: ['atmLimit'] } satisfies Partial<CardLimitIncreaseValues>;
const BOTH = { limitsEnabled: ['posLimit', 'atmLimit'] } satisfies Partial<CardLimitIncreaseValues>;
const UNCHANGED = { limitsEnabled: 'Please enter an updated amount.' };

test.each<[string, Partial<CardLimitIncreaseValues>, MaximumLimits, object]>([
  ['the current amount', { ...ATM, atmLimit: 50000 }, {}, UNCHANGED],
  ['less', { ...ATM, atmLimit: 40000 }, {}, { atmLimit: 'Limit cannot be decreased.' }],
  ['nothing', { ...ATM, atmLimit: 0 }, {}, { atmLimit: 'Amount must be positive.' }],
  ['no amount', { ...ATM, atmLimit: null }, {}, { atmLimit: 'Amount required.' }],
  ['half a cent', { ...ATM, atmLimit: 50000.5 }, {}, { atmLimit: 'Amount must be a whole number.' }],
  ['more', { ...ATM, atmLimit: 60000 }, {}, {}],
  ['the maximum', { ...ATM, atmLimit: 100000 }, { atm: 1000 }, {}],
  ['a cent above it', { ...ATM, atmLimit: 100001 }, { atm: 1000 }, { atmLimit: 'Maximum amount of $1,000.' }],
  ['more where there is no more', { ...ATM, atmLimit: 50001 }, { atm: 0 }, { atmLimit: 'Maximum amount of $0.' }],
  ['more while the other has no maximum', { ...ATM, atmLimit: 60000 }, { atm: 1000, pos: 0 }, {}],
  ['one of two raised', { ...BOTH, atmLimit: 60000 }, {}, {}],
  ['both unchanged', BOTH, {}, UNCHANGED],
])('raising a limit to %s', async (_name, values, maximums, errors) => {
  const form = createFormState<CardLimitIncreaseValues>({
    initialValues: { limitsEnabled: [], atmLimit: STORED.atm_limit, posLimit: STORED.pos_limit, ...values },
    validationSchema: createCardLimitValidationSchema(translations, maximums, STORED),
  });
  expect(await form.actions.validateForm()).toEqual(errors);
});
