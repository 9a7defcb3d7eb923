import { useL10n } from '@/l10n';
import type { FundingMethod } from '@/store/slices/funding';

/** Returns a function that describes a card. The bank may have no description for a new card. */
export function useDescribeCard(): (card: FundingMethod) => string {
  const { t } = useL10n();
  return ({ description }) => description || t('select-card-label', 'Debit card');
}
