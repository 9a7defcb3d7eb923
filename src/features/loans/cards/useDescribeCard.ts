import { useL10n } from '@/l10n';
import type { FundingMethod } from '@/store/slices/funding';

/** Gives the function that names a card. The bank may have no words for a new one. */
export function useDescribeCard(): (card: FundingMethod) => string {
  const { t } = useL10n();
  return ({ description }) => description || t('select-card-label', 'Debit card');
}
