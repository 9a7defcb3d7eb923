import type { Cents } from '@/library';
import { type BankAccount, type Booking, checkFunds, type NewBooking } from '../areas/accounts/ledger.ts';
import type { LimitType } from '../areas/limits/records.ts';
import type { Bank } from '../bank.ts';
import { createPaymentError } from './refusals.ts';
import { checkMayPay } from './rights.ts';

interface Payment extends Omit<NewBooking, 'at'> {
  /** The id of the member's own account. */
  from: string;
  amount: Cents;
  limit?: LimitType;
  /** True if it was admitted at its request. Whether its approver may pay from the account doesn't matter. */
  isAdmitted?: boolean;
}

/**
 * Refuses what a member can't pay: from another's account or one that they may only view, without the money, or above their
 * limit. All else counts as moved today, also while it waits for approval.
 */
export function checkPayment(
  bank: Bank,
  memberId: string,
  { from, amount, limit, isAdmitted }: Pick<Payment, 'from' | 'amount' | 'limit' | 'isAdmitted'>,
  fee: Cents = 0,
): BankAccount {
  const account = bank.accounts.getOwn(memberId, from);
  if (account.record.source !== 'institution') {
    throw createPaymentError('invalid_accounts', 'Only money that lies here can be paid from here.');
  }
  if (!isAdmitted) {
    checkMayPay(bank.members.get(memberId), account);
  }
  checkFunds(account, amount + fee, memberId);
  if (limit) {
    bank.limits.check(memberId, limit, amount);
    bank.limits.use(memberId, limit, amount);
  }
  return account;
}

/** Books what a member pays to somebody outside the bank, or refuses. */
export function pay(bank: Bank, memberId: string, payment: Payment): Booking {
  const { from, amount, limit, isAdmitted, ...described } = payment;
  return bank.accounts.book(checkPayment(bank, memberId, payment), { ...described, amount: -amount });
}
