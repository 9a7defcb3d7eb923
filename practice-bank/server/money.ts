/*
 * Converts cents to US dollar text, so -500 becomes -$5.00.
 */
import type { Cents } from '@/library';

/** Formats an amount like $1,234.50. */
export function formatDollars(amount: Cents): string {
  return (amount / 100).toLocaleString('en-US', { style: 'currency', currency: 'USD' });
}
