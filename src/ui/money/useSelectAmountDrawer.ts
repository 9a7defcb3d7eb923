import { useEffect, useState } from 'react';
import { useL10n } from '@/l10n';
import { type Cents, useDeepEqualMemo, useReferenceTo, zeroCents } from '@/library';
import { useSelectionDrawer } from '@/ui/drawers';

/** An amount that the member can select, such as the minimum payment. `value` is its label. */
export interface PresetAmount {
  amount: Cents;
  value: string;
}

const CUSTOM = 'CUSTOM';

interface SelectAmountDrawerArguments {
  presetAmounts?: readonly PresetAmount[];
  amount: Cents;
  setAmount(amount: Cents, shouldValidate?: boolean): void;
}

/** Returns a drawer for selecting a preset amount or "Custom amount", and the current selection. */
export function useSelectAmountDrawer({ presetAmounts = [], amount, setAmount }: SelectAmountDrawerArguments) {
  const { t } = useL10n();
  const customAmount = t('select-amount-label-custom', 'Custom amount');
  const [choice, setChoice] = useState<string>();
  const choseCustom = choice === CUSTOM;
  // An amount that was typed for a loan without presets is kept as the custom amount.
  if (choice === undefined && amount > 0 && presetAmounts.length > 0) {
    setChoice(CUSTOM);
  }
  const preset = useDeepEqualMemo(choice === undefined ? undefined : presetAmounts[Number(choice)]);

  // When the member selects another loan, the amount changes to that loan's preset, or to 0 without a preset.
  const set = useReferenceTo(setAmount);
  const isGone = choice !== undefined && !choseCustom && !preset;
  useEffect(() => {
    if (preset) {
      set.current(preset.amount);
    } else if (isGone) {
      setChoice(undefined);
      set.current(zeroCents, false);
    }
  }, [preset, isGone, set]);

  const drawer = useSelectionDrawer({
    title: t('transfer-form-label-amount', 'Amount'),
    options: [
      ...presetAmounts.map(({ value }, index) => ({ id: String(index), value })),
      { id: CUSTOM, value: customAmount },
    ],
    choice,
    onSelect: (id) => {
      if (id === CUSTOM && choice !== undefined && !choseCustom) {
        // Not validated, because the member hasn't typed an amount yet.
        setAmount(zeroCents, false);
      }
      setChoice(id);
    },
  });
  return { choseCustom, displayValue: choseCustom ? customAmount : preset?.value, drawer };
}
