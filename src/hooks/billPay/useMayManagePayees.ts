import { PERMISSION, useBusinessPermissions } from '@/library';

/** Older roles have a single permission for all transactions, which includes managing bill pay payees. */
const SUFFICIENT = [PERMISSION.BUSINESS.WRITE.TRANSACTION, PERMISSION.BUSINESS.WRITE.PAYEE];

export function useMayManagePayees(): boolean {
  return useBusinessPermissions(SUFFICIENT).includes(true);
}
