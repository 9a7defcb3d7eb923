import { Account } from '../../models/Account';
import { dollarsToCents } from '../../utils/money';
import { getValidateACHPushTransferErrorMessage } from './amountErrors';

const accounts = [new Account({ id: 'operating', balances: { available: 50000 } })];

const NO_MONEY = "Transfer amount cannot exceed source account's available balance.";
const exceeds = (owner: string, limit: string) =>
  `This amount exceeds ${owner} remaining ACH payment limit of ${limit}.`;

test.each<[string, dollars: number, shared: number | undefined, own: number | undefined, object, message: string]>([
  ['as much as may be paid', 300, 300, 400, {}, ''],
  ['more than the company may still pay', 1300, 1200.5, 1250, {}, exceeds("your company's", '$1,200.50')],
  ['more than the member may still pay', 300, 400, 200, {}, exceeds('your', '$200.00')],
  ['a private member', 300, 200, undefined, { isBusinessUser: false }, exceeds('your', '$200.00')],
  ['nothing left', 1, 0, undefined, {}, exceeds("your company's", '$0.00')],
  ['more than there is', 501, 900, undefined, {}, NO_MONEY],
  ['no limit known', 501, undefined, undefined, {}, ''],
  ['planned', 800, 200, undefined, { isOneTimePaymentForToday: false }, ''],
  [
    'planned, where the money must be there already',
    800,
    200,
    undefined,
    { isOneTimePaymentForToday: false, achUseAvailableBalanceForScheduledPush: true },
    NO_MONEY,
  ],
])('%s', (_name, dollars, shared, own, circumstances, message) => {
  const limits = {
    unverified_ach_push: { amount_available: shared },
    organization_user_unverified_ach_push: { amount_available: own },
  };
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
