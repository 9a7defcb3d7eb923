import type { Cents } from '@/library';

/** Fee for instant transfers. `percent` is a fraction (0.015 is 1.5%), `min` and `max` are in dollars. */
export const INSTANT_FEES = { kind: 'percent', percent: 0.015, min: 0.5, max: 5 };

/** Rounds the fee in the same way as the application, which shows it in advance. */
export function getInstantFee(amount: Cents): Cents {
  const { percent, min, max } = INSTANT_FEES;
  const fee = Math.min(Math.max((percent * amount) / 100, min), max);
  return Math.round(Number(fee.toFixed(2)) * 100);
}

/** Banks that accept instant payments, by routing number, with the maximum amount per payment. */
const RECEIVING_BANKS = new Map<string, Cents>([['011600062', 50000]]);

export function getReceivingBank(routingNumber: string) {
  return RECEIVING_BANKS.has(routingNumber)
    ? { online: true, enrollment_level: 'send_receive' }
    : { online: false, enrollment_level: null };
}

export function isAccepted(amount: Cents, routingNumber = ''): boolean {
  return amount <= (RECEIVING_BANKS.get(routingNumber) ?? 0);
}
