import { createContext, type PropsWithChildren, useContext } from 'react';
import { useAccountsContainer } from './useAccountsContainer';

const AccountsContext = createContext<ReturnType<typeof useAccountsContainer>>({
  rows: [],
  header: '',
  hasMultipleAccounts: false,
  loading: false,
  hasError: false,
  loudRefresh: () => {},
});

/** Header and card are apart on the feed, because only the header sticks. They share this state. */
export function AccountsProvider({ children }: PropsWithChildren) {
  return <AccountsContext value={useAccountsContainer()}>{children}</AccountsContext>;
}

export const useAccountsContext = () => useContext(AccountsContext);
