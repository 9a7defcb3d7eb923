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

/** Shares the state of the accounts header and the accounts card, which are siblings on the feed. */
export function AccountsProvider({ children }: PropsWithChildren) {
  return <AccountsContext value={useAccountsContainer()}>{children}</AccountsContext>;
}

export const useAccountsContext = () => useContext(AccountsContext);
