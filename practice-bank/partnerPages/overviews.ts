/*
 * Turns a member's accounts and bill payments from the bank's records into HTML lists. Both
 * functions build plain text lines first and pass them to one list helper, which escapes each
 * line, so names and nicknames must not be escaped beforehand.
 */
import { describeAccount } from '../areas/accounts/ledger.ts';
import { createBillPay } from '../areas/billPay/records.ts';
import type { Bank } from '../bank.ts';
import { formatDollars } from '../server/money.ts';
import { escapeHtml } from './renderPage.ts';

function renderList(lines: string[]): string {
  return `<ul>${lines.map((line) => `<li>${escapeHtml(line)}</li>`).join('')}</ul>`;
}

/** Lists the accounts with the same names and balances as the application. */
export function renderAccounts(bank: Bank, memberId: string): string {
  const accounts = bank.accounts.findAll(memberId).map((account) => describeAccount(account, memberId));
  const lines = accounts.flatMap(({ name, nickname, type, hidden, balances }) => {
    const balance = hidden ? undefined : balances?.primary;
    const owed = type === 'credit' ? ' owed' : '';
    // A numeric check keeps a balance of 0 in the list. A hidden or missing balance yields `[]`,
    // which `flatMap` drops, so that account gets no line.
    return typeof balance === 'number' ? `${nickname ?? name}: ${formatDollars(balance)}${owed}` : [];
  });
  return renderList(lines);
}

/** Lists the pending bill payments, which the application shows as scheduled. */
export function renderBills(bank: Bank, memberId: string): string {
  const { payees, payments } = bank.records(createBillPay);
  const lines = payments
    .list(memberId)
    .filter(({ state }) => state === 'pending')
    .map(({ payee_id, amount }) => `${payees.get(memberId, payee_id ?? '').name}: ${formatDollars(amount ?? 0)}`);
  return lines.length > 0 ? `<p>Waiting to be paid:</p>${renderList(lines)}` : '<p>No payment is planned.</p>';
}
