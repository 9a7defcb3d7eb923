import { useEffect, useState } from 'react';
import { type Cents, useDeepEqualMemo, useReferenceTo, zeroCents } from '@/library';
import { useSelectionDrawer } from '@/ui/drawers';

/** An amount that is offered, and the text for it. */
export interface PresetAmount {
  amount: Cents;
  value: string;
}

const CUSTOM = { id: 'CUSTOM', value: 'Custom amount' };

interface SelectAmountDrawerArguments {
  presetAmounts?: readonly PresetAmount[];
  amount: Cents;
  setAmount(amount: Cents, shouldValidate?: boolean): void;
}

/** Lets the member choose among the offered amounts, or one of their own. */
export function useSelectAmountDrawer({ presetAmounts = [], amount, setAmount }: SelectAmountDrawerArguments) {
  const [choice, setChoice] = useState<string>();
  const choseCustom = choice === CUSTOM.id;
  // What was typed where nothing was offered, as for another loan, stays in sight.
  if (choice === undefined && amount > 0 && presetAmounts.length > 0) {
    setChoice(CUSTOM.id);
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
    title: 'Amount',
    options: [...presetAmounts.map(({ value }, index) => ({ id: String(index), value })), CUSTOM],
    choice,
    onSelect: (id) => {
      if (id === CUSTOM.id && choice !== undefined && !choseCustom) {
        // Nobody has typed anything yet that could be wrong.
        setAmount(zeroCents, false);
      }
      setChoice(id);
    },
  });
  return { choseCustom, displayValue: choseCustom ? CUSTOM.value : preset?.value, drawer };
}
