import { loanOptionality, useDeepEqualMemo } from '@/library';
import type { PresetAmount } from '@/ui/money/useSelectAmountDrawer';

/** What a loan asks for, if anything is due on it. */
export function usePresetAmounts(loanId: string): PresetAmount[] {
  const { value, display } = loanOptionality.useMinimumPayment(loanId);
  return useDeepEqualMemo(value > 0 ? [{ amount: value, value: `${display} (Minimum payment)` }] : []);
}
