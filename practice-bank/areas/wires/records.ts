import type { WireRecord } from '@/library';

interface SentWire
  extends Required<Pick<WireRecord, 'id' | 'from_account' | 'amount' | 'beneficiary_name' | 'display_state'>> {
  daysAgo: number;
}

const DAY_MS = 24 * 60 * 60 * 1000;

const SENT: SentWire[] = [
  {
    id: 'wire-ada-1',
    from_account: 'ada-checking',
    amount: 123456,
    beneficiary_name: 'Otter Creek Boats',
    display_state: 'Submitted',
    daysAgo: 2,
  },
  {
    id: 'wire-ada-2',
    from_account: 'ada-checking',
    amount: 45000,
    beneficiary_name: 'Nils Lindqvist',
    display_state: 'Rejected',
    daysAgo: 11,
  },
  {
    id: 'wire-birch-1',
    from_account: 'birch-operating',
    amount: 1875000,
    beneficiary_name: 'Kingdom Timber',
    display_state: 'Pending dual approval',
    daysAgo: 1,
  },
];

/** The wires that members have sent. */
export function createWires(): WireRecord[] {
  return SENT.map(({ daysAgo, ...wire }) => ({
    ...wire,
    created_at: new Date(Date.now() - daysAgo * DAY_MS).toISOString(),
  }));
}
