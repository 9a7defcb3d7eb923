import { useSelector } from 'react-redux';
import { useFetchAccounts } from '@/library';
import type { RootState } from '@/store/reducers';
import { useFetchIfMissing } from '../useLastOutcome';

/** For a list of accounts that a member may see before the feed has fetched any. One that has rows asks for nothing. */
export function useFetchAccountsIfMissing(hasRows: boolean) {
  return useFetchIfMissing(useSelector(({ accounts }: RootState) => accounts.didFetch) || hasRows, useFetchAccounts());
}
