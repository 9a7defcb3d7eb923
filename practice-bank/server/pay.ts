import type { Cents } from '@/library';
import { type BankAccount, type Booking, checkFunds, type NewBooking } from '../areas/accounts/ledger.ts';
import type { LimitType } from '../areas/limits/records.ts';
import type { Bank } from '../bank.ts';
import { createPaymentError } from './refusals.ts';
import { checkMayPay } from './rights.ts';

interface Payment extends Omit<NewBooking, 'at'> {
  /** Id of the account that the member pays from. */
  from: string;
  amount: Cents;
  limit?: LimitType;
  /** True if the requester's permission was already checked. The approver doesn't need permission for the account. */
  isAdmitted?: boolean;
}

/**
 * Throws if the member's permission, funds or limit are insufficient. Otherwise counts the amount against today's
 * limit.
 */
export function authorizePayment(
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

/** Books a payment to a recipient outside the bank, or throws if the payment isn't allowed. */
export function pay(bank: Bank, memberId: string, payment: Payment): Booking {
  const { from, amount, limit, isAdmitted, ...described } = payment;
  return bank.accounts.book(authorizePayment(bank, memberId, payment), { ...described, amount: -amount });
}
