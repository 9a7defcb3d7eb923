import type { Cents } from '@/library';

/** What the institution takes for an instant transfer: dollars, and the percentage as a fraction. */
export const INSTANT_FEES = { kind: 'percent', percent: 0.015, min: 0.5, max: 5 };

/** The fee as the member reads it, rounded once. */
export function getInstantFee(amount: Cents): Cents {
  const { percent, min, max } = INSTANT_FEES;
  const fee = Math.min(Math.max((percent * amount) / 100, min), max);
  return Math.round(Number(fee.toFixed(2)) * 100);
}

/** Banks that take instant payments, and the most that they take at once. */
const RECEIVING_BANKS = new Map<string, Cents>([['011600062', 50000]]);

export function getReceivingBank(routingNumber: string) {
  return RECEIVING_BANKS.has(routingNumber)
    ? { online: true, enrollment_level: 'send_receive' }
    : { online: false, enrollment_level: null };
}

export function isAccepted(amount: Cents, routingNumber = ''): boolean {
  return amount <= (RECEIVING_BANKS.get(routingNumber) ?? 0);
}
