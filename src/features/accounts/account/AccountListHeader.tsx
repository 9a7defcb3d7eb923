import { memo } from 'react';
import { AccountTransfers } from '@/features/scheduled';
import { AccountActions } from './actions/AccountActions';
import { Holds } from './holds/Holds';
import { AccountSummary } from './summary/AccountSummary';
import { Wires } from './wires/Wires';

/** What stands above an account's history, and scrolls with it. */
export const AccountListHeader = memo(function AccountListHeader({ accountId }: { accountId: string }) {
  return (
    <>
      <AccountSummary accountId={accountId} />
      <AccountActions accountId={accountId} />
      <AccountTransfers accountId={accountId} />
      <Holds accountId={accountId} />
      <Wires accountId={accountId} />
    </>
  );
});
