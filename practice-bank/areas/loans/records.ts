import type { FundingMethod } from '@/store/slices/funding';
import type { Bank } from '../../bank.ts';
import { createRecords } from '../../server/records.ts';

/** The cards and accounts at other banks with which members pay their loans. */
export function createFundingMethods(bank: Bank) {
  return createRecords<FundingMethod>(bank, 'funding_method', {
    'member-ada': [
      { id: 'funding-ada-checking', type: 'account', description: 'Champlain Bank Checking' },
      { id: 'funding-ada-debit', type: 'card', description: 'Champlain Bank Debit 4406' },
    ],
  });
}
