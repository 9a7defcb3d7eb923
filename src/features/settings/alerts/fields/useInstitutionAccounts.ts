import { useSelector } from 'react-redux';
import { type AccountRecord, mapById, useObjectMemo } from '@/library';
import { institutionAccounts } from '@/store/older/accountSelectors';

/** The member's accounts at this institution, by their ids. The map stays the same while they do. */
export function useInstitutionAccounts(): Record<string, AccountRecord> {
  return useObjectMemo(mapById(useSelector(institutionAccounts)));
}
