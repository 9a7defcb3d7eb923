/*
 * Builds the accounts, transactions and messages that fill the measured stores. Everything follows
 * from the arguments, so the same call gives equal values again, and ids stay stable for records
 * that are meant to be unchanged.
 */
import type { AccountRecord, Cents } from '@/library';
import type { TransactionRecord } from '@/store/slices/transactionRecords';

// Responses for a member with a long history. Each call creates new objects, as parsing a response does.

export const PAGE = 40;

/**
 * The balance is added only to the available amount: with 46, account-3 has 1049 available and
 * 1003 in the ledger.
 */
export function createAccounts(balance = 0): AccountRecord[] {
  return Array.from({ length: 40 }, (_, index) => ({
    id: `account-${index}`,
    name: `Everyday checking ${index}`,
    number: `00041200${index}`,
    routing: '211370545',
    source: 'institution',
    type: 'deposit',
    product: { type: 'checking' },
    state: 'active',
    features: ['transfer_source', 'transfer_destination', 'ach_source', 'ach_destination', 'deposit_destination'],
    users: [{ id: 'ada', first_name: 'Ada', last_name: 'Maple' }],
    balances: { available: (1000 + index + balance) as Cents, ledger: (1000 + index) as Cents },
  }));
}

/** The last page contains the newest transactions. */
export function createTransactions(page: number): TransactionRecord[] {
  // Ids continue across pages: page 124, index 39 gives 124 * 40 + 39 = 4999, padded to 00004999.
  // The padding keeps text order equal to number order.
  return Array.from({ length: PAGE }, (_, index) => ({
    id: String(page * PAGE + index).padStart(8, '0'),
    account_id: `account-${index}`,
    amount: -(index + 100) as Cents,
    description: `Maple Street Bakery ${index}`,
    raw_description: `POS MAPLE ST BAKERY ${index} PORTLAND ME`,
    created_at: '2026-06-01T12:00:00Z',
    settled_at: '2026-06-02T12:00:00Z',
    ledger_balance: 100_000 as Cents,
    category: 'groceries',
    location: { city: 'Portland', region_code: 'ME' },
  }));
}

/**
 * The thread is part of the id, so messages of different threads can share one map without
 * overwriting each other.
 */
export function createMessages(threadId: string) {
  return Array.from({ length: 50 }, (_, index) => ({
    id: `${threadId}-message-${index}`,
    thread_id: threadId,
    body: `Thank you for your patience. We have looked into it and will answer within a day. (${index})`,
    author: { id: 'ada' },
    created_at: '2026-06-01T12:00:00Z',
  }));
}
