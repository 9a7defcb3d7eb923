import type { Member } from '../members/records.ts';

export interface Newcomer extends Pick<Member, 'devices'> {
  id: string;
  firstName: string;
  lastName: string;
  /** Tax id and date of birth, which identify the person during enrollment. */
  tin: string;
  dob: string;
  accountNumber: string;
}

/** People who have an account, but no access to online banking yet. */
export const NEWCOMERS: readonly Newcomer[] = [
  {
    id: 'member-ivy',
    firstName: 'Ivy',
    lastName: 'Sorensen',
    tin: '123456789',
    dob: '1990-03-05',
    accountNumber: '70010001',
    devices: [],
  },
  {
    id: 'member-omar',
    firstName: 'Omar',
    lastName: 'Reyes',
    tin: '987654321',
    dob: '1984-12-31',
    accountNumber: '70010002',
    devices: [
      {
        id: 'SMSDevice/omar',
        name: 'Text message to (•••) •••-0119',
        type: 'phone',
        value: '(802) 555-0119',
        codes: ['662607'],
      },
    ],
  },
];
