import type { MemberFriend } from '@/store/slices/m2m';
import type { Bank } from '../../bank.ts';
import { createRecords } from '../../server/records.ts';

const FRIENDS: Record<string, MemberFriend[]> = {
  'member-ada': [
    {
      id: 'friend-bea',
      description: 'Bea Marsh',
      to_account: 'bea-checking',
      to_account_number: '4410060311',
      beneficiary_name: 'Marsh',
      relationship: 'Sister',
    },
  ],
};

/** The other members whom each member pays. */
export function createMemberFriends(bank: Bank) {
  return createRecords(bank, 'friend', FRIENDS);
}
