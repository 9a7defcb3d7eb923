import { useSelector } from 'react-redux';
import { type AccountRecord, mapById, useObjectMemo } from '@/library';
import { institutionAccounts } from '@/store/older/accountSelectors';

/** Returns the member's accounts at this institution by id, without external accounts. */
export function useInstitutionAccounts(): Record<string, AccountRecord> {
  return useObjectMemo(mapById(useSelector(institutionAccounts)));
}
