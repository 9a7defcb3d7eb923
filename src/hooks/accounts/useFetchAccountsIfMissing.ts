import { useSelector } from 'react-redux';
import { useFetchAccounts } from '@/library';
import type { RootState } from '@/store/reducers';
import { useFetchIfMissing } from '../useLastOutcome';

/** Fetches the accounts on mount, unless they have been fetched before or the list already has rows. */
export function useFetchAccountsIfMissing(hasRows: boolean) {
  return useFetchIfMissing(useSelector(({ accounts }: RootState) => accounts.didFetch) || hasRows, useFetchAccounts());
}
