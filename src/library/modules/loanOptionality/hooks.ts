/*
 * Derives from the store whether a member may pay only the principal of a loan, and which minimum
 * payment is due and when. The second result is memoized as an object and holds the amount both as
 * cents and as text.
 */
import { useSelector } from 'react-redux';
import { useBAccount } from '../../entities/accounts/hooks';
import { isLoan, selectMinimumPayment, selectMinPaymentDueDate } from '../../entities/accounts/selectors';
import { useFeature } from '../../entities/features/hooks';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { shortDate } from '../../utils/dates';
import { type Cents, zeroCents } from '../../utils/money';
import { currency } from '../../utils/moneyText';

type StateWithAccounts = Parameters<typeof selectMinimumPayment>[0];

/**
 * Both hooks are called before the `&&`, so that their order is the same in each render.
 */
export function useCanPayPrincipalOnly(accountId: string): boolean {
  const { featureEnabled } = useFeature();
  const account = useBAccount(accountId);
  return featureEnabled({ and: ['loan_principal_payment', 'internal_transfers'] }) && isLoan(account);
}

/** Returns the minimum payment of a loan and its due date. If nothing is due, they are $0.00 and an empty string. */
export function useMinimumPayment(accountId?: string | null) {
  // A missing minimum becomes zero before it is formatted, so `value` and `display` agree: 123456
  // gives "$1,234.56".
  const value: Cents = useSelector((state: StateWithAccounts) => selectMinimumPayment(state, accountId)) ?? zeroCents;
  const dueDate = useSelector((state: StateWithAccounts) => selectMinPaymentDueDate(state, accountId));
  return useObjectMemo({ value, display: currency(value), displayDueDate: shortDate(dueDate) });
}
