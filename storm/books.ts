import type { RunningBank } from '../practice-bank/startBank';
import type { Flow } from './flows';

/** What a member wanted to send under one name, and how often they heard what in the end. */
export interface Wishes {
  /** The memo of the payment, or its amount where no other has the same. */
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

/** How often the bank has carried out each payment, or will on its day. */
export async function countBookings(bank: RunningBank, { member, isToldByAmount }: Flow): Promise<Map<string, number>> {
  const plans = isToldByAmount ? [] : (await bank.plans()).filter(({ state }) => state === 'active');
  const names = isToldByAmount
    ? (await bank.payments(`member-${member}`)).map(String)
    : [...(await bank.transfers()), ...plans].map(({ memo }) => memo ?? '');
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
