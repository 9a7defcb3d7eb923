import { PERMISSION, useBusinessPermissions } from '@/library';

/** Older roles have one permission for all transactions, which includes the payees of bill pay. */
const SUFFICIENT = [PERMISSION.BUSINESS.WRITE.TRANSACTION, PERMISSION.BUSINESS.WRITE.PAYEE];

/** Returns true if the member may add and delete the payees of bill pay. */
export function useMayManagePayees(): boolean {
  return useBusinessPermissions(SUFFICIENT).includes(true);
}
