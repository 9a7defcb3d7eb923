import { useL10n } from '@/l10n';
import type { Cents } from '@/library';
import { FloatingAmountInput } from '@/ui/inputs/FloatingAmountInput';
import { type WithSelectorComponent, withSelectorType } from '@/ui/selectors/fields/withSelectorType';
import { type PresetAmount, useSelectAmountDrawer } from './useSelectAmountDrawer';

interface SelectAmountProps {
  amount: Cents;
  /** The second argument is false when the new amount is not to be validated. */
  setAmount(amount: Cents, shouldValidate?: boolean): void;
  error?: string;
  /** Such as the least that a loan asks for. With any of them, the member types only an amount of their own. */
  presetAmounts?: readonly PresetAmount[];
  disabled?: boolean;
}

/** The field for how much money is moved. */
export const SelectAmount = withSelectorType(function SelectAmount({
  SelectorComponent,
  amount,
  setAmount,
  error,
  presetAmounts = [],
  disabled = false,
}: SelectAmountProps & WithSelectorComponent) {
  const { t } = useL10n();
  const { choseCustom, displayValue, drawer } = useSelectAmountDrawer({ presetAmounts, amount, setAmount });
  const label = t('transfer-form-label-amount', 'Amount');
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
