import { memo } from 'react';
import { useSelector } from 'react-redux';
import { selectExternalUnverifiedAccounts } from '@/store/selectors/accounts';
import { VerifyAccount } from './VerifyAccount';

/** One card for each account elsewhere that the member has still to prove theirs. */
export const VerifyAccounts = memo(function VerifyAccounts() {
  const accounts = useSelector(selectExternalUnverifiedAccounts);
  return accounts.map(({ id }) => <VerifyAccount key={id} accountId={id} />);
});
