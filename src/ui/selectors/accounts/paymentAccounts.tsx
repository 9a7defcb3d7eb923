import { useSelector } from 'react-redux';
import { selectGroupedLoanAccounts, selectGroupedLoanAccountsPayableByCard } from '@/library';
import { selectBillPaySourceAccounts, selectDepositDestinationAccounts } from '@/store/selectors/accounts';
import DropdownSelector from '../fields/DropdownSelector';
import { type WithSelectorComponent, withSelectorType } from '../fields/withSelectorType';
import { type AccountSelectorProps, useAccountField } from './useAccountField';

export function SelectBillPaySourceAccount(props: AccountSelectorProps) {
  const field = useAccountField({ ...props, groups: useSelector(selectBillPaySourceAccounts) });
  return <DropdownSelector {...field} label="From" placeholder="Account" />;
}

export function SelectDepositDestinationAccount(props: AccountSelectorProps) {
  const field = useAccountField({ ...props, groups: useSelector(selectDepositDestinationAccounts) });
  return (
    <DropdownSelector {...field} label="Deposit to" placeholder="Select account" testID="rdc-destination-account" />
  );
}

interface LoanProps extends AccountSelectorProps {
  /** "byCard" offers the loans that a card can pay, any other text those that take transfers. */
  loanFormType?: string;
}

export const SelectLoanDestinationAccount = withSelectorType(function SelectLoanDestinationAccount({
  SelectorComponent,
  loanFormType,
  ...props
}: LoanProps & WithSelectorComponent) {
  const selectLoans = loanFormType === 'byCard' ? selectGroupedLoanAccountsPayableByCard : selectGroupedLoanAccounts;
  const field = useAccountField({ ...props, groups: useSelector(selectLoans) });
  return <SelectorComponent {...field} label="Loan" placeholder="Loan" />;
});
