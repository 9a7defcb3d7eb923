import { useL10n } from '@/l10n';
import { loanOptionality, useDeepEqualMemo } from '@/library';
import type { PresetAmount } from '@/ui/money/useSelectAmountDrawer';

/** Returns the minimum payment as a preset amount, or no presets if nothing is due. */
export function usePresetAmounts(loanId: string): PresetAmount[] {
  const { t } = useL10n();
  const { value, display } = loanOptionality.useMinimumPayment(loanId);
  const text = t('loan-payment-label-minimum', `${display} (Minimum payment)`, { amount: display });
  return useDeepEqualMemo(value > 0 ? [{ amount: value, value: text }] : []);
}
