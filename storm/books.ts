/** A transfer that was carried out, or a planned one that will be. */
type Booking = { memo?: string | null };

/** What a member wanted to send under one memo, and how often they heard what in the end. */
export interface Wishes {
  memo: string;
  sent: number;
  failed: number;
  /** They were told to look at their history. */
  unknown: number;
  /** Told that it had failed while the bank had booked it, whatever came of it later. */
  lies: number;
  /** Booked without a word to them. */
  untold: number;
}

export function countBookings(transfers: readonly Booking[]): Map<string, number> {
  const counts = new Map<string, number>();
  for (const { memo } of transfers) {
    if (!memo) {
      continue;
    }
    counts.set(memo, (counts.get(memo) ?? 0) + 1);
  }
  return counts;
}

/** Compares what the member was told with what the bank has booked. Each fault is listed under its memo. */
export function settle(wishes: readonly Wishes[], transfers: readonly Booking[]) {
  const bookings = countBookings(transfers);
  const counts = { sent: 0, 'booked once': 0 };
  const faults: Record<string, string[]> = {
    'booked twice': [],
    'never booked though "sent"': [],
    'booked though "failed"': [],
    'left untold': [],
  };
  for (const { memo, sent, failed, unknown, lies, untold } of wishes) {
    const booked = bookings.get(memo) ?? 0;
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
        faults[fault]?.push(memo);
      }
    }
  }
  return { ...counts, faults };
}
