/*
 * Account selectors for paying bills, depositing checks and paying loans. Each reads its own
 * account groups from the Redux store and passes them with the caller's props to
 * `useAccountField`. That hook connects the drawer and returns the account name, press handler and
 * error, which are spread into the field.
 */
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { selectGroupedLoanAccounts, selectGroupedLoanAccountsPayableByCard } from '@/library';
import { selectBillPaySourceAccounts, selectDepositDestinationAccounts } from '@/store/selectors/accounts';
import DropdownSelector from '../fields/DropdownSelector';
import { type WithSelectorComponent, withSelectorType } from '../fields/withSelectorType';
import { type AccountSelectorProps, useAccountField } from './useAccountField';

/**
 * `groups` comes after the spread, so the list is always the one from the store. The field is
 * always a `DropdownSelector`, whereas the loan selector renders the component it receives.
 */
export function SelectBillPaySourceAccount(props: AccountSelectorProps) {
  const { t } = useL10n();
  const field = useAccountField({ ...props, groups: useSelector(selectBillPaySourceAccounts) });
  return (
    <DropdownSelector
      {...field}
      label={t('select-account-label-from', 'From')}
      placeholder={t('select-account-placeholder', 'Account')}
    />
  );
}

export function SelectDepositDestinationAccount(props: AccountSelectorProps) {
  const { t } = useL10n();
  const field = useAccountField({ ...props, groups: useSelector(selectDepositDestinationAccounts) });
  return (
    <DropdownSelector
      {...field}
      label={t('select-account-label-deposit-to', 'Deposit to')}
      placeholder={t('select-account-placeholder-deposit-to', 'Select account')}
      testID="rdc-destination-account"
    />
  );
}

interface LoanProps extends AccountSelectorProps {
  /** "byCard" lists the loans that can be paid by card. Any other value lists the loans that accept transfers. */
  loanFormType?: string;
}

/**
 * `loanFormType` is taken out of the props here, so that it isn't passed on to the drawer with the
 * rest.
 */
export const SelectLoanDestinationAccount = withSelectorType(function SelectLoanDestinationAccount({
  SelectorComponent,
  loanFormType,
  ...props
}: LoanProps & WithSelectorComponent) {
  const { t } = useL10n();
  // Chooses between the selector functions rather than between two `useSelector` calls, so the
  // order of hooks stays the same when `loanFormType` changes.
  const selectLoans = loanFormType === 'byCard' ? selectGroupedLoanAccountsPayableByCard : selectGroupedLoanAccounts;
  const field = useAccountField({ ...props, groups: useSelector(selectLoans) });
  return (
    <SelectorComponent
      {...field}
      label={t('select-account-label-loan', 'Loan')}
      placeholder={t('select-account-label-loan', 'Loan')}
    />
  );
});
