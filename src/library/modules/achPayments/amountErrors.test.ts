/*
 * Runs the ACH amount check against one account, with a table of limits and circumstances. Each
 * row gives the amount and both limits in dollars, and the expected message, which is empty for a
 * valid amount. The defaults describe a business member who pays once today, and a row overrides
 * only what differs.
 */
import { Account } from '../../models/Account';
import { dollarsToCents } from '../../utils/money';
import { getValidateACHPushTransferErrorMessage } from './amountErrors';

/**
 * The balance is in cents, so the account holds $500 and a payment of $501 is one dollar too much.
 */
const accounts = [new Account({ id: 'operating', balances: { available: 50000 } })];

const NO_MONEY = "Transfer amount cannot exceed source account's available balance.";
const exceeds = (owner: string, limit: string) =>
  `This amount exceeds ${owner} remaining ACH payment limit of ${limit}.`;

test.each<[string, dollars: number, shared: number | undefined, own: number | undefined, object, message: string]>([
  ['an amount equal to the limit is valid', 300, 300, 400, {}, ''],
  [
    'an amount above the company’s limit shows that limit',
    1300,
    1200.5,
    1250,
    {},
    exceeds("your company's", '$1,200.50'),
  ],
  ['an amount above the member’s own limit shows that limit', 300, 400, 200, {}, exceeds('your', '$200.00')],
  [
    'a member without a business sees the limit as their own',
    300,
    200,
    undefined,
    { isBusinessUser: false },
    exceeds('your', '$200.00'),
  ],
  ['any amount is rejected if the limit is used up', 1, 0, undefined, {}, exceeds("your company's", '$0.00')],
  ['an amount above the account balance is rejected', 501, 900, undefined, {}, NO_MONEY],
  ['the account balance is not checked if no limit is known', 501, undefined, undefined, {}, ''],
  [
    'a scheduled payment above limit and balance is valid',
    800,
    200,
    undefined,
    { isOneTimePaymentForToday: false },
    '',
  ],
  [
    'a scheduled payment above the balance is rejected if the account has to cover it in advance',
    800,
    200,
    undefined,
    { isOneTimePaymentForToday: false, achUseAvailableBalanceForScheduledPush: true },
    NO_MONEY,
  ],
])('ACH payment: %s', (_name, dollars, shared, own, circumstances, message) => {
  // An undefined amount stands for a limit that isn't known, as opposed to 0, which is a limit
  // that is used up.
  const limits = {
    unverified_ach_push: { amount_available: shared },
    organization_user_unverified_ach_push: { amount_available: own },
  };
  // The stub returns the English fallback text, so the messages can be compared without
  // translations. `circumstances` is spread last to override the defaults.
  expect(
    getValidateACHPushTransferErrorMessage({
      translations: { getString: (_id, _values, english = '') => english },
      limits,
      accounts,
      values: { fromAccount: 'operating', amount: dollarsToCents(dollars) },
      isOneTimePaymentForToday: true,
      isBusinessUser: true,
      ...circumstances,
    }),
  ).toBe(message);
});
