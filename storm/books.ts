import type { ScheduledTransfer } from '@/store/slices/scheduledTransfers';
import type { RunningBank } from '../practice-bank/startBank';
import type { Flow } from './flows';

/** What a member wanted to send under one name, and how often they heard what in the end. */
export interface Wishes {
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

/** Compares what the member was told with what the bank has booked. Each fault is listed under its name. */
export function settle(wishes: readonly Wishes[], bookings: ReadonlyMap<string, number>) {
  const counts = { sent: 0, 'booked once': 0 };
  const faults: Record<string, string[]> = {
    'booked twice': [],
    'never booked though "sent"': [],
    'booked though "failed"': [],
    'left untold': [],
  };
  for (const { name, sent, failed, unknown, lies, untold } of wishes) {
    const booked = bookings.get(name) ?? 0;
    const wanted = sent + failed + unknown;
    counts.sent += sent;
    counts['booked once'] += Math.min(booked, wanted);
    const found = {
      'booked twice': booked > wanted,
      'never booked though "sent"': booked < sent,
      'booked though "failed"': lies > 0 || (booked <= wanted && booked > sent + unknown),
      'left untold': untold > 0,
    };
    for (const [fault, isFound] of Object.entries(found)) {
      if (isFound) {
        faults[fault]?.push(name);
      }
    }
  }
  return { ...counts, faults };
}
