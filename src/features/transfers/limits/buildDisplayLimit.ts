/*
 * Turns transfer limits into lines of text, first in English and then through the translation
 * function. The English line is handed to that function as the default text, so both carry the
 * same amounts and period.
 */
import type { Translate } from '@/l10n';
import { formatNumber, type limits } from '@/library';
import { noOrphanWords } from '@/ui/text/noOrphanWords';

/** Returns a limit as English text, such as "• $25,000 per 30 days ($20,000 left)". */
export function buildDisplayLimit({ period, limitInfo }: limits.DisplayLimit): string {
  const { amount, amount_available: available } = limitInfo;
  // The period is text, so '1' reads "per business day" and '30' reads "per 30 days".
  const length = period === '1' ? 'business day' : `${period} days`;
  const rest = amount === available ? '' : ` (${formatNumber(available)} left)`;
  return noOrphanWords(`• ${formatNumber(amount)} per ${length}${rest}`);
}

export function translateDisplayLimit(displayLimit: limits.DisplayLimit, t: Translate): string {
  const { period, limitInfo } = displayLimit;
  const isUntouched = limitInfo.amount === limitInfo.amount_available;
  // An untouched limit has its own key because its text names no remaining amount. Period '30'
  // gives multipleDays 1, and '1' gives 0.
  return t(isUntouched ? 'transfer-label-limit' : 'transfer-label-limit-remaining', buildDisplayLimit(displayLimit), {
    period,
    multipleDays: Number(period) > 1 ? 1 : 0,
    amount: formatNumber(limitInfo.amount),
    available: formatNumber(limitInfo.amount_available),
  });
}

export function buildListForDisplayLimits(displayLimits: readonly limits.DisplayLimit[], t: Translate): string[] {
  return displayLimits.map((displayLimit) => translateDisplayLimit(displayLimit, t));
}
