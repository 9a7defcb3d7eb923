import { useEffect, useState } from 'react';
import { useL10n } from '@/l10n';
import { type Cents, useDeepEqualMemo, useReferenceTo, zeroCents } from '@/library';
import { useSelectionDrawer } from '@/ui/drawers';

/** An amount that is offered, and the text for it. */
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

/** Lets the member choose among the offered amounts, or one of their own. */
export function useSelectAmountDrawer({ presetAmounts = [], amount, setAmount }: SelectAmountDrawerArguments) {
  const { t } = useL10n();
  const customAmount = t('select-amount-label-custom', 'Custom amount');
  const [choice, setChoice] = useState<string>();
  const choseCustom = choice === CUSTOM;
  // What was typed where nothing was offered, as for another loan, stays in sight.
  if (choice === undefined && amount > 0 && presetAmounts.length > 0) {
    setChoice(CUSTOM);
  }
  const preset = useDeepEqualMemo(choice === undefined ? undefined : presetAmounts[Number(choice)]);

  // Another loan brings other amounts, and the choice follows them. One on which nothing is due takes it back.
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
        // Nobody has typed anything yet that could be wrong.
        setAmount(zeroCents, false);
      }
      setChoice(id);
    },
  });
  return { choseCustom, displayValue: choseCustom ? customAmount : preset?.value, drawer };
}
