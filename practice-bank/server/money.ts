import type { Cents } from '@/library';

/** As members read it: $1,234.50. */
export function formatDollars(amount: Cents): string {
  return (amount / 100).toLocaleString('en-US', { style: 'currency', currency: 'USD' });
}
