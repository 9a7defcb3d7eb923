/*
 * Defines the form for a custom alert, its validation, and the conversion of its values into a
 * request. Amounts stay in cents until createCustomAlertPayload writes them into the query in
 * dollars. The query is plain text with spaces between its terms, and parseTerms in terms.ts
 * splits it by the same rules, so a change of the syntax has to be made in both places.
 */
import { array, number, object, string } from 'yup';
import type { CustomAlertPayload } from '../../entities/customAlerts';
import { createForm } from '../../forms/createForm';
import { type Cents, centsToDollars } from '../../utils/money';
import { toPlainText } from '../../utils/plainText';

interface CustomAlertValues {
  /** Type of the records to which the alert applies. */
  model: string;
  /**
   * The value "unknown" is rejected like a missing selection.
   */
  deliveryMethod: string;
  /**
   * Null means that the range has no bound at this end, while 0 is a bound.
   */
  greaterThanAmount: Cents | null;
  lessThanAmount: Cents | null;
  /** Account balance after the transaction. */
  greaterThanBalance: Cents | null;
  lessThanBalance: Cents | null;
  /** Comma-separated keywords. */
  description: string;
  /**
   * Null is valid and adds no account to the query. An empty array is a missing selection and
   * fails validation.
   */
  accounts: string[] | null;
}

const initialValues: CustomAlertValues = {
  model: 'transaction',
  deliveryMethod: 'email',
  greaterThanAmount: null,
  lessThanAmount: null,
  greaterThanBalance: null,
  lessThanBalance: null,
  description: '',
  accounts: [],
};

/**
 * The fields that can be the opposite end of a range.
 */
type BoundName = 'greaterThanAmount' | 'lessThanAmount' | 'greaterThanBalance' | 'lessThanBalance';

/** Returns a rule that compares one end of a range with the other end, if both are set. */
function createMinMaxRule(
  message: string,
  name: string,
  other: BoundName,
  fits: (own: Cents, other: Cents) => boolean,
) {
  return number()
    .nullable()
    .test(name, message, (own, { parent }) => {
      // `parent` holds the values of the whole form, so the rule can read the field at the other
      // end.
      const limit: Cents | null | undefined = parent[other];
      // The ends are compared only if both are numbers, so a range that is open at one end is
      // valid.
      return typeof own !== 'number' || typeof limit !== 'number' || fits(own, limit);
    });
}

const NO_METHOD = 'Please select a delivery method.';
const NO_ACCOUNT = 'Please select a valid account.';
/** An account id must not contain characters that separate the terms of a query. */
const ACCOUNT_ID = /^[^\s:<>]+$/;

/**
 * Both ends of a range have a rule of their own, so that an error can appear at either field.
 */
export const customAlertSchema = object({
  deliveryMethod: string().required(NO_METHOD).notOneOf(['unknown'], NO_METHOD),
  model: string(),
  greaterThanAmount: createMinMaxRule(
    'Please enter an amount below the upper limit.',
    'greater-than-amount-max',
    'lessThanAmount',
    (own, upper) => own < upper,
  ),
  lessThanAmount: createMinMaxRule(
    'Please enter an amount above the lower limit.',
    'less-than-amount-max',
    'greaterThanAmount',
    (own, lower) => own > lower,
  ),
  greaterThanBalance: createMinMaxRule(
    'Please enter a balance below the upper limit.',
    'start-balance-max',
    'lessThanBalance',
    (own, upper) => own <= upper,
  ),
  lessThanBalance: createMinMaxRule(
    'Please enter a balance above the lower limit.',
    'less-than-amount-max',
    'greaterThanBalance',
    (own, lower) => own > lower,
  ),
  description: string(),
  accounts: array()
    .of(string())
    .nullable()
    .test(
      'is-non-empty-or-null',
      NO_ACCOUNT,
      (ids) => !ids || (ids.length > 0 && ids.every((id) => ACCOUNT_ID.test(id ?? ''))),
    ),
});

export const customAlertForm = createForm({ initialValues, validationSchema: customAlertSchema });

/**
 * Returns an array so that a missing amount adds nothing when it is spread into the terms. 123450
 * cents give "amount>1234.5".
 */
function createAmountTerm(comparison: string, amount: Cents | null): string[] {
  return amount === null ? [] : [`${comparison}${centsToDollars(amount)}`];
}

/** Returns a payload whose `query` contains the conditions and keywords, separated by single spaces. */
export function createCustomAlertPayload(values: CustomAlertValues): CustomAlertPayload {
  const { accounts, description } = values;
  // Line breaks become spaces before the split at commas, because a query separates its terms only
  // by spaces.
  const keywords = description
    .replace(/[\r\n]+/g, ' ')
    .split(',')
    .map(toPlainText);
  // Several accounts add no account term, just like none. Empty keywords, as between the commas of
  // "Venmo,, rent", are dropped, because they would leave double spaces in the query.
  const terms = [
    ...(accounts?.length === 1 ? [`account:${accounts[0]}`] : []),
    ...createAmountTerm('amount>', values.greaterThanAmount),
    ...createAmountTerm('amount<', values.lessThanAmount),
    ...createAmountTerm('balance>', values.greaterThanBalance),
    ...createAmountTerm('balance<', values.lessThanBalance),
    ...keywords.filter(Boolean),
  ];
  return { model: values.model, alert_type: values.deliveryMethod, query: terms.join(' ') };
}
