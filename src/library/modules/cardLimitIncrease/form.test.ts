/*
 * Tests the validation schema for raising card limits through a real form state. Each case
 * overrides some of the stored limits, validates the form, and compares the complete error object,
 * so an unexpected error on the other limit fails the case too.
 */
import { createFormState } from '../../forms/formState';
import { type CardLimitIncreaseValues, createCardLimitValidationSchema, type MaximumLimits } from './form';

/**
 * Returns the English text and ignores the id, so that the cases can expect readable messages.
 */
const translations = { getString: (_id: string, _values?: object | null, english = '') => english };
/**
 * Current limits in cents: $500 for ATM and $2,500 for POS.
 */
const STORED = { atm_limit: 50000, pos_limit: 250000 };
const ATM = { limitsEnabled: ['atmLimit'] } satisfies Partial<CardLimitIncreaseValues>;
const BOTH = { limitsEnabled: ['posLimit', 'atmLimit'] } satisfies Partial<CardLimitIncreaseValues>;
/**
 * This error belongs to the list of limits, because it concerns all enabled limits together and
 * not one amount.
 */
const UNCHANGED = { limitsEnabled: 'Please enter an updated amount.' };

// Amounts are in cents but maximums in dollars: with a maximum of 1000, 100000 is still valid and
// 100001 isn't. An empty maximum object means no upper bound.
test.each<[string, Partial<CardLimitIncreaseValues>, MaximumLimits, object]>([
  ['the current amount is rejected', { ...ATM, atmLimit: 50000 }, {}, UNCHANGED],
  ['a lower amount is rejected', { ...ATM, atmLimit: 40000 }, {}, { atmLimit: 'Limit cannot be decreased.' }],
  ['0 is rejected', { ...ATM, atmLimit: 0 }, {}, { atmLimit: 'Amount must be positive.' }],
  ['an empty amount is rejected', { ...ATM, atmLimit: null }, {}, { atmLimit: 'Amount required.' }],
  [
    'a fraction of a cent is rejected',
    { ...ATM, atmLimit: 50000.5 },
    {},
    { atmLimit: 'Amount must be a whole number.' },
  ],
  ['a higher amount is valid', { ...ATM, atmLimit: 60000 }, {}, {}],
  ['the maximum amount is valid', { ...ATM, atmLimit: 100000 }, { atm: 1000 }, {}],
  [
    'a cent above the maximum is rejected',
    { ...ATM, atmLimit: 100001 },
    { atm: 1000 },
    { atmLimit: 'Maximum amount of $1,000.' },
  ],
  [
    'any increase is rejected if the maximum is 0',
    { ...ATM, atmLimit: 50001 },
    { atm: 0 },
    { atmLimit: 'Maximum amount of $0.' },
  ],
  [
    'an increase is valid although the other limit is above its maximum',
    { ...ATM, atmLimit: 60000 },
    { atm: 1000, pos: 0 },
    {},
  ],
  ['an increase of only one of two limits is valid', { ...BOTH, atmLimit: 60000 }, {}, {}],
  ['two unchanged limits are rejected', BOTH, {}, UNCHANGED],
])('raising a card limit: %s', async (_name, values, maximums, errors) => {
  // The stored limits are the starting values, so a limit that a case doesn't mention counts as
  // unchanged.
  const form = createFormState<CardLimitIncreaseValues>({
    initialValues: { limitsEnabled: [], atmLimit: STORED.atm_limit, posLimit: STORED.pos_limit, ...values },
    validationSchema: createCardLimitValidationSchema(translations, maximums, STORED),
  });
  expect(await form.actions.validateForm()).toEqual(errors);
});
