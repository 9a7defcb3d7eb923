/*
 * Books check deposits and holds their amounts for a number of business days. A new deposit
 * changes the account's ledger, adds a hold to the account and enters a set of pending entries.
 * postDue goes through that set, removes the holds that have ended and marks their deposits as
 * posted. Nothing here calls postDue, so callers must run it before they read balances or states.
 */
import { randomUUID } from 'node:crypto';
import type { Cents } from '@/library';
import type { DepositRecord } from '@/store/older/records';
import { DUMMY_CHECK_IMAGE } from '../../../src/platform/sampleChecks.ts';
import type { Bank } from '../../bank.ts';
import { addBusinessDays } from '../../server/businessDays.ts';
import { DAY_MS, formatDay, formatTime } from '../../server/clock.ts';
import { createRecords } from '../../server/records.ts';
import { CHECKS } from '../accounts/records.ts';
import { HOLD_DAYS } from '../institution/records.ts';

interface BankDeposit extends DepositRecord {
  /** Data URLs of the photos. */
  front: string;
  back: string;
}

/**
 * Connects a deposit with its hold, so that postDue can find both again.
 */
interface HeldDeposit {
  deposit: BankDeposit;
  accountId: string;
  holdId: string;
  endsAt: Date;
}

interface NewDeposit {
  account_id: string;
  amount: Cents;
  /** Photos in base64. */
  front: string;
  back: string;
}

const toDataUrl = (photo: string) => `data:image/png;base64,${photo}`;

function seedAda(): BankDeposit[] {
  // These samples are created in their final state and never enter the set of held deposits, so
  // postDue doesn't touch them.
  return CHECKS.map(({ amount, daysAgo, isReturned }, index) => {
    const created = Date.now() - daysAgo * DAY_MS;
    return {
      id: `deposit-ada-${index + 1}`,
      amount,
      state: isReturned ? 'returned_unpaid' : 'posted',
      created_at: formatTime(new Date(created)),
      updated_at: formatTime(new Date(created + HOLD_DAYS * DAY_MS)),
      front: toDataUrl(DUMMY_CHECK_IMAGE.front),
      back: toDataUrl(DUMMY_CHECK_IMAGE.back),
    };
  });
}

export function createDeposits(bank: Bank) {
  const book = createRecords(bank, 'deposit', { 'member-ada': seedAda() });
  const held = new Set<HeldDeposit>();
  const { accounts, clock, limits } = bank;
  // Reports the sample checks to the limits with their own past dates, as make does for new
  // deposits at the time they are made.
  for (const { amount, daysAgo } of CHECKS) {
    limits.use('member-ada', 'rdc', amount, new Date(Date.now() - daysAgo * DAY_MS));
  }

  return {
    get: book.get,
    // Orders by the last update, not by creation, so a deposit can move up when it is posted.
    listNewestFirst: (memberId: string) =>
      book.list(memberId).sort((one, other) => Date.parse(other.updated_at) - Date.parse(one.updated_at)),

    /** Books a check immediately, and holds its amount until the check has cleared. */
    make(memberId: string, { account_id, amount, front, back }: NewDeposit): BankDeposit {
      const account = accounts.getOwn(memberId, account_id);
      // Must come before the booking, so that an error here leaves the account unchanged.
      limits.use(memberId, 'rdc', amount);
      accounts.book(account, { amount, description: 'Mobile check deposit', category: 'Income', source: 'deposit' });
      const now = clock.now();
      const today = formatDay(now);
      // Adds the calendar days up to the target day to the present moment, so the hold ends at the
      // same time of day in UTC. If the target day is four days away, it ends in exactly 96 hours.
      const endsAt = new Date(now.getTime() + Date.parse(addBusinessDays(today, HOLD_DAYS)) - Date.parse(today));
      const holdId = randomUUID();
      account.holds.push({ id: holdId, description: 'Check deposit', amount, expires_at: endsAt.toISOString() });
      const deposit = book.add(memberId, {
        id: randomUUID(),
        amount,
        state: 'funds_held',
        created_at: formatTime(now),
        updated_at: formatTime(now),
        front: toDataUrl(front),
        back: toDataUrl(back),
      });
      // postDue later updates this very object, so it must be the one that the book returned.
      held.add({ deposit, accountId: account_id, holdId, endsAt });
      return deposit;
    },

    /** Releases the amounts of all checks that have cleared. */
    postDue(): void {
      for (const entry of held) {
        const { deposit, accountId, holdId, endsAt } = entry;
        const account = accounts.get(accountId);
        // A hold that ends exactly now is released too. If the account isn't found, the entry
        // stays in the set for a later call.
        if (account && endsAt <= clock.now()) {
          // A Set allows deleting the current entry during the loop without skipping others.
          held.delete(entry);
          account.holds = account.holds.filter(({ id }) => id !== holdId);
          // Records the end of the hold, not the current time, so the date doesn't depend on when
          // postDue happens to run.
          Object.assign(deposit, { state: 'posted', updated_at: formatTime(endsAt) });
        }
      }
    },
  };
}
