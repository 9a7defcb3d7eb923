/*
 * Tests custom alerts from form values to query text and back to a description, and the validation
 * of the form. The first table sends each created query through describeQuery, so it checks that
 * form.ts and terms.ts agree on the syntax. The second covers queries that the form doesn't
 * produce, such as those with invalid terms, and the third covers the form's errors.
 */
import { createFormState } from '../../forms/formState';
import type { AccountRecord } from '../../models/AccountRecord';
import type { LibraryTranslations } from '../../provider/useLibrary';
import { createCustomAlertPayload, customAlertSchema } from './form';
import { describeQuery, parseTerms } from './terms';

/**
 * Returns the English text, or the id if a call passes none, so a lookup without a fallback would
 * show up in the descriptions.
 */
const translations: LibraryTranslations = { getString: (id, _values, english = id) => english };

const ID = '8a3c61de-4f52-4c8b-9a60-2d7e81f4c905';
const accounts: Record<string, AccountRecord> = { [ID]: { id: ID, name: 'Checking', number: '1234' } };

/**
 * A form without conditions. Its null accounts are valid, unlike the form's initial empty array.
 */
const EMPTY = {
  model: 'transaction',
  deliveryMethod: 'email',
  greaterThanAmount: null,
  lessThanAmount: null,
  greaterThanBalance: null,
  lessThanBalance: null,
  description: '',
  accounts: null,
};
type Values = Parameters<typeof createCustomAlertPayload>[0];

// An account term is written for exactly one account, even if the second id is a duplicate. Line
// breaks in the description become spaces, so "rent" and "due" end up as separate keywords
// although no comma stands between them. An account isn't part of the description, which is why a
// query with nothing else is described as "when ".
test.each<[Partial<Values>, query: string, description: string]>([
  [{}, '', 'when '],
  [{ accounts: [ID] }, `account:${ID}`, 'when '],
  [{ accounts: [ID, ID] }, '', 'when '],
  [
    { greaterThanAmount: 1000, lessThanAmount: 5000 },
    'amount>10 amount<50',
    'when a transaction is between $10.00 and $50.00',
  ],
  [{ lessThanBalance: 115 }, 'balance<1.15', 'when the resulting balance is less than $1.15'],
  [
    { accounts: [ID], greaterThanAmount: 123450, description: 'Venmo,, rent\n\ndue ,' },
    `account:${ID} amount>1234.5 Venmo rent due`,
    'when a transaction is greater than $1,234.50 and contains the keywords "Venmo", "rent", "due"',
  ],
  [
    { greaterThanAmount: 500, description: 'x', greaterThanBalance: 1000, lessThanBalance: 2015 },
    'amount>5 balance>10 balance<20.15 x',
    'when a transaction is greater than $5.00, contains the keyword "x" and the resulting balance is between $10.00 and $20.15',
  ],
])('a custom alert with %j has the query "%s" and the description "%s"', (values, query, description) => {
  expect(createCustomAlertPayload({ ...EMPTY, ...values })).toEqual({
    model: 'transaction',
    alert_type: 'email',
    query,
  });
  // Queries start with the account term if they have one, so the prefix tells whether an account
  // must be found.
  const account = query.startsWith('account') ? { id: ID } : null;
  expect(describeQuery(query, accounts, translations)).toMatchObject({ valid: true, description, account });
});

// An undefined description means that the query is invalid. One valid term is enough to make a
// query valid, and the invalid ones are then left out of the description.
test.each<[string, query: string, description: string | undefined]>([
  ['an unknown account is invalid', 'account:other', undefined],
  ['only invalid terms is invalid', 'amount>abc amount>5<9 a:b:c', undefined],
  [
    'one valid and two invalid terms is described by the valid term',
    'amount>abc account:other tea',
    'when a transaction contains the keyword "tea"',
  ],
  [
    'two lower bounds is described by both',
    'balance<9 amount>5 amount>7',
    'when a transaction is greater than $5.00, is greater than $7.00 and the resulting balance is less than $9.00',
  ],
  [
    'an unknown field is described by the name of the field',
    'category:food',
    'when a transaction has a category equal to "food"',
  ],
])('a custom alert query with %s', (_name, query, description) => {
  const described = describeQuery(query, accounts, translations);
  expect(described.valid ? described.description : undefined).toBe(description);
  // parseTerms must return null for exactly those queries that describeQuery calls invalid.
  expect(parseTerms(query, accounts) === null).toBe(description === undefined);
});

// Account ids are checked only for their format, so "ada-checking" is valid although no such
// account is defined here, while the space in "no id" is rejected.
test.each<[Partial<Values>, errors: object]>([
  [{ accounts: [] }, { accounts: 'Please select a valid account.' }],
  [{ accounts: ['no id'] }, { accounts: 'Please select a valid account.' }],
  [{ accounts: ['ada-checking'] }, {}],
  [{ deliveryMethod: 'unknown' }, { deliveryMethod: 'Please select a delivery method.' }],
  [
    { greaterThanAmount: 5000, lessThanAmount: 5000 },
    {
      greaterThanAmount: 'Please enter an amount below the upper limit.',
      lessThanAmount: 'Please enter an amount above the lower limit.',
    },
  ],
  [
    { greaterThanBalance: 5000, lessThanBalance: 5000 },
    { lessThanBalance: 'Please enter a balance above the lower limit.' },
  ],
  [{ accounts: [ID], greaterThanAmount: 5000 }, {}],
])('a custom alert with %j has the validation errors %j', async (values, errors) => {
  // The third table uses the same starting point as the first, so each error comes from the values
  // in its row.
  const form = createFormState({ initialValues: { ...EMPTY, ...values }, validationSchema: customAlertSchema });
  expect(await form.actions.validateForm()).toEqual(errors);
});
