/*
 * Supplies the friends that a practice bank starts with, listed by the id of the member who pays
 * them.
 */
import type { MemberFriend } from '@/store/slices/m2m';
import type { Bank } from '../../bank.ts';
import { createRecords } from '../../server/records.ts';

/**
 * The entries of both members lead to the same account. Rita's 300 are generated and run from
 * `friend-rita-1` to `friend-rita-300`, because `index` starts at 0.
 */
const FRIENDS: Record<string, MemberFriend[]> = {
  'member-ada': [
    {
      id: 'friend-bea',
      description: 'Bea Marsh',
      to_account: '8a3c61de-4f52-4c8b-9a60-2d7e81f4c905',
      to_account_number: '4410060311',
      beneficiary_name: 'Marsh',
      relationship: 'Sister',
    },
  ],
  'member-rita': Array.from({ length: 300 }, (_, index) => ({
    id: `friend-rita-${index + 1}`,
    description: `Market Trader ${index + 1}`,
    to_account: '8a3c61de-4f52-4c8b-9a60-2d7e81f4c905',
    to_account_number: '4410060311',
    beneficiary_name: 'Marsh',
    relationship: 'Friend',
  })),
};

/** Stores the other members to whom each member sends money. */
export function createMemberFriends(bank: Bank) {
  return createRecords(bank, 'friend', FRIENDS);
}
