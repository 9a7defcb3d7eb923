import type { Cents } from '@/library';
import { type Booking, checkFunds, type NewBooking } from '../areas/accounts/ledger.ts';
import type { LimitType } from '../areas/limits/records.ts';
import type { Bank } from '../bank.ts';
import { refusePayment } from './refusals.ts';

interface Payment extends Omit<NewBooking, 'at'> {
  /** The id of the member's own account. */
  from: string;
  amount: Cents;
  limit?: LimitType;
}

/** Books what a member pays to somebody outside the bank, or refuses: another's account, too little money, too high a sum. */
export function pay(bank: Bank, memberId: string, { from, amount, limit, ...described }: Payment): Booking {
  const account = bank.accounts.getOwn(memberId, from);
  if (account.record.source !== 'institution') {
    throw refusePayment('invalid_accounts', 'Only money that lies here can be paid from here.');
  }
  checkFunds(account, amount);
  if (limit) {
    bank.limits.check(memberId, limit, amount);
    bank.limits.use(memberId, limit, amount);
  }
  return bank.accounts.book(account, { ...described, amount: -amount });
}
