import { useSelector } from 'react-redux';
import { getAccountName, sortAccounts } from '@/hooks/accounts/accountLabels';
import { type AccountRecord, formatUtils } from '@/library';
import { allAccounts } from '@/store/older/accountSelectors';
import { setInputKind } from '../inputKind';
import { PickerCollapsable, type PickerCollapsableProps, PickerItem } from './PickerCollapsable';

interface AccountPickerProps extends Omit<PickerCollapsableProps, 'children'> {
  /** The accounts to list. Overrides `filter`. */
  accounts?: readonly AccountRecord[];
  /** Returns true for each of the member's accounts that should be listed. */
  filter?(account: AccountRecord): boolean;
}

/** Selects one of the member's accounts. Each label includes the balance. */
export function AccountPicker({ accounts, filter, ...props }: AccountPickerProps) {
  const ownAccounts = useSelector(allAccounts);
  const offered = accounts ?? (filter ? ownAccounts.filter(filter) : []);
  const labelAccount = (account: AccountRecord) => {
    const balances = ownAccounts.find(({ id }) => id === account.id)?.balances;
    return balances
      ? `${getAccountName(account)} (${formatUtils.currency(balances.primary)})`
      : getAccountName(account);
  };
  return (
    <PickerCollapsable {...props}>
      {[...offered].sort(sortAccounts).map((account) => (
        <PickerItem key={account.id} value={account.id} label={labelAccount(account)} />
      ))}
    </PickerCollapsable>
  );
}
setInputKind(AccountPicker, 'picker');
