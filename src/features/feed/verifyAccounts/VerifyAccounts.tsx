import { memo } from 'react';
import { useSelector } from 'react-redux';
import { selectExternalUnverifiedAccounts } from '@/store/selectors/accounts';
import { VerifyAccount } from './VerifyAccount';

/** One card for each external account that isn't verified yet. */
export const VerifyAccounts = memo(function VerifyAccounts() {
  const accounts = useSelector(selectExternalUnverifiedAccounts);
  return accounts.map(({ id }) => <VerifyAccount key={id} accountId={id} />);
});
