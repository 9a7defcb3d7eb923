import { useSelector } from 'react-redux';
import { Account, TransferSchedule } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectAccount } from '@/store/selectors/accounts';

/** Returns a scheduled transfer from the store, with those of its accounts that are in the store. */
export function useDeserializedTransfer(id: string): TransferSchedule | undefined {
  const record = useSelector(({ scheduledTransfers }: RootState) => scheduledTransfers.byId[id]);
  const source = useSelector((state: RootState) => selectAccount(state, record?.from_account_id));
  const destination = useSelector((state: RootState) => selectAccount(state, record?.to_account_id));
  if (!record) {
    return undefined;
  }
  const accounts = [source, destination].flatMap((account) => (account ? Account.deserialize(account) : []));
  return TransferSchedule.deserialize(record, accounts);
}
