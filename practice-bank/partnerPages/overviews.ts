import { describeAccount } from '../areas/accounts/ledger.ts';
import { createBillPay } from '../areas/billPay/records.ts';
import type { Bank } from '../bank.ts';
import { writeDollars } from '../server/money.ts';
import { escapeHtml } from './drawPage.ts';

function drawList(lines: string[]): string {
  return `<ul>${lines.map((line) => `<li>${escapeHtml(line)}</li>`).join('')}</ul>`;
}

/** What the application says of the member's accounts, too. */
export function drawAccounts(bank: Bank, memberId: string): string {
  const accounts = bank.accounts.findAll(memberId).map((account) => describeAccount(account, memberId));
  const lines = accounts.flatMap(({ name, nickname, type, hidden, balances }) => {
    const balance = hidden ? undefined : balances?.primary;
    const owed = type === 'credit' ? ' owed' : '';
    return typeof balance === 'number' ? `${nickname ?? name}: ${writeDollars(balance)}${owed}` : [];
  });
  return drawList(lines);
}

/** The payments that the application lists as scheduled. */
export function drawBills(bank: Bank, memberId: string): string {
  const { payees, payments } = bank.records(createBillPay);
  const lines = payments
    .list(memberId)
    .filter(({ state }) => state === 'pending')
    .map(({ payee_id, amount }) => `${payees.get(memberId, payee_id ?? '').name}: ${writeDollars(amount ?? 0)}`);
  return lines.length > 0 ? `<p>Waiting to be paid:</p>${drawList(lines)}` : '<p>No payment is planned.</p>';
}
