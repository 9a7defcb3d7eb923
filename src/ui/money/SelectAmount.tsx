/*
 * Lets the member choose a preset amount or type one. `useSelectAmountDrawer` supplies the drawer,
 * the displayed choice and whether it is a custom one, while the amount itself belongs to the
 * parent. Without presets, only the text field appears.
 */
import { useL10n } from '@/l10n';
import type { Cents } from '@/library';
import { FloatingAmountInput } from '@/ui/inputs/FloatingAmountInput';
import { type WithSelectorComponent, withSelectorType } from '@/ui/selectors/fields/withSelectorType';
import { type PresetAmount, useSelectAmountDrawer } from './useSelectAmountDrawer';

interface SelectAmountProps {
  amount: Cents;
  /** `shouldValidate` is false if the form must not validate the new amount yet. */
  setAmount(amount: Cents, shouldValidate?: boolean): void;
  error?: string;
  /** Amounts to choose from, such as the minimum payment of a loan. If empty, the member types an amount. */
  presetAmounts?: readonly PresetAmount[];
  disabled?: boolean;
}

export const SelectAmount = withSelectorType(function SelectAmount({
  SelectorComponent,
  amount,
  setAmount,
  error,
  presetAmounts = [],
  disabled = false,
}: SelectAmountProps & WithSelectorComponent) {
  const { t } = useL10n();
  // Called even without presets, because hooks must run in the same order on each render and the
  // presets can change while the component is mounted.
  const { choseCustom, displayValue, drawer } = useSelectAmountDrawer({ presetAmounts, amount, setAmount });
  const label = t('transfer-form-label-amount', 'Amount');
  // When both controls are visible, the selector leaves the error message to the field. The field
  // is then labeled with the displayed choice, so that "Amount" doesn't appear twice.
  const hasPresets = presetAmounts.length > 0;
  return (
    <>
      {hasPresets && (
        <SelectorComponent
          label={label}
          selected={displayValue}
          onPress={drawer.open}
          disabled={disabled}
          error={error}
          showErrorMessage={!choseCustom}
          testID="select-amount-dropdown"
        />
      )}
      {(!hasPresets || choseCustom) && (
        <FloatingAmountInput
          label={hasPresets ? displayValue : label}
          amount={amount}
          setAmount={setAmount}
          error={error}
          editable={!disabled}
          testID="loan-amount-input"
        />
      )}
    </>
  );
});
