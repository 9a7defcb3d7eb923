import type { ScheduledTransfer } from '@/store/slices/scheduledTransfers';
import type { RunningBank } from '../practice-bank/startBank';
import { writeLine } from './clock';
import type { Flow } from './flows';

/** Results shown for one payment. They are counted, because the payment can be repeated on purpose. */
export interface ExpectedPayment {
  /** Identifies the payment in the ledger. See `Flow.toldBy`. */
  name: string;
  sent: number;
  failed: number;
  /** Number of attempts with an unknown outcome. */
  unknown: number;
  /** Number of errors shown for payments that the bank had already booked, including errors that were corrected. */
  lies: number;
  /** Number of booked payments for which the app showed no result. */
  untold: number;
  /** Error that stopped the test. */
  error?: Error;
  /** Chronological log for debugging. */
  history: string[];
}

/** Returns the memos of all completed and scheduled transfers. A recurring transfer is included only once. */
async function listMemos(bank: RunningBank): Promise<ScheduledTransfer['memo'][]> {
  const plans = (await bank.plans()).filter(({ state }) => state === 'active');
  const repeated = new Set(
    plans.flatMap(({ memo, recurring_rule }) => (/COUNT=1\b/.test(recurring_rule ?? '') ? [] : memo)),
  );
  return [...(await bank.transfers()).filter(({ memo }) => !repeated.has(memo)), ...plans].map(({ memo }) => memo);
}

/** Returns how often the bank has booked or scheduled each payment. */
export async function countBookings(bank: RunningBank, { member, toldBy }: Flow): Promise<Map<string, number>> {
  const list = {
    memo: () => listMemos(bank),
    amount: () => bank.payments(`member-${member}`),
    photograph: async () =>
      (await bank.photographs(`member-${member}`)).map((photograph) => photograph.split('/').at(-1)),
  }[toldBy ?? 'memo'];
  const names = (await list()).map((name) => String(name ?? ''));
  const counts = new Map<string, number>();
  for (const name of names) {
    counts.set(name, (counts.get(name) ?? 0) + 1);
  }
  return counts;
}

function findFaults({ sent, failed, unknown, lies, untold, error }: ExpectedPayment, booked: number): string[] {
  if (error) {
    return [String(error.stack).split('\n', 2).join('')];
  }
  const wanted = sent + failed + unknown;
  const found = {
    'booked twice': booked > wanted,
    'never booked though "sent"': booked < sent,
    'booked though "failed"': lies > 0 || (booked <= wanted && booked > sent + unknown),
    'left untold': untold > 0,
  };
  return Object.entries(found).flatMap(([fault, isFound]) => (isFound ? [fault] : []));
}

/** Compares the results shown to the member with the bank's ledger. Returns the history of each faulty payment. */
export function comparePaymentsWithLedger(
  wishes: readonly ExpectedPayment[],
  bookings: ReadonlyMap<string, number>,
): string[] {
  return wishes.flatMap((wish) => {
    const booked = bookings.get(wish.name) ?? 0;
    const faults = findFaults(wish, booked);
    const lines = [
      `${wish.name}: ${faults.join(', ')}`,
      ...wish.history,
      writeLine(`in the end the bank has it ${booked} times`),
    ];
    return faults.length > 0 ? [lines.join('\n')] : [];
  });
}
