import { formatNumber, type limits } from '@/library';
import { noOrphanWords } from '@/ui/text/noOrphanWords';

/** "• $25,000 per 30 days ($20,000 left)" */
export function buildDisplayLimit({ period, limitInfo }: limits.DisplayLimit): string {
  const { amount, amount_available: available } = limitInfo;
  const length = period === '1' ? 'business day' : `${period} days`;
  const rest = amount === available ? '' : ` (${formatNumber(available)} left)`;
  return noOrphanWords(`• ${formatNumber(amount)} per ${length}${rest}`);
}

export function buildListForDisplayLimits(displayLimits: readonly limits.DisplayLimit[]): string[] {
  return displayLimits.map(buildDisplayLimit);
}
