import type { ScheduledTransfer } from '@/store/slices/scheduledTransfers';
import type { RunningBank } from '../practice-bank/startBank';
import { writeLine } from './clock';
import type { Flow } from './flows';

/** What a member wanted to send under one name, and how often they heard what in the end. */
export interface ExpectedPayment {
  /** What tells it from all others: see `Flow.toldBy`. */
  name: string;
  sent: number;
  failed: number;
  /** They were told to look at their history. */
  unknown: number;
  /** Told that it had failed while the bank had booked it, whatever came of it later. */
  lies: number;
  /** Booked without a word to them. */
  untold: number;
  /** Why the storm couldn't go on. */
  error?: Error;
  /** What happened, in its order, for whoever mends what went wrong. */
  history: string[];
}

/** What the bank has of a member by memo. What a plan has brought forth since is part of the plan. */
async function listMemos(bank: RunningBank): Promise<ScheduledTransfer['memo'][]> {
  const plans = (await bank.plans()).filter(({ state }) => state === 'active');
  const repeated = new Set(
    plans.flatMap(({ memo, recurring_rule }) => (/COUNT=1\b/.test(recurring_rule ?? '') ? [] : memo)),
  );
  return [...(await bank.transfers()).filter(({ memo }) => !repeated.has(memo)), ...plans].map(({ memo }) => memo);
}

/** How often the bank has carried out each payment, or will on its day. */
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

/** Compares what the member was told with what the bank has booked. Gives the history of each payment that went wrong. */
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
