import type { ComponentProps } from 'react';
import { View } from 'react-native';
import type { Cents } from '@/library';
import { AmountInput } from '@/ui/money/AmountInput';
import { FieldTitle } from './FieldTitle';

interface OptionalAmountInputProps extends Omit<ComponentProps<typeof AmountInput>, 'amount' | 'setAmount'> {
  amount: Cents | null | undefined;
  setAmount(amount: Cents | null): void;
}

/** An empty input is null and not 0, because "balance less than $0" is a valid condition. */
export function OptionalAmountInput({ title, amount, setAmount, ...props }: OptionalAmountInputProps) {
  return (
    <View>
      <FieldTitle text={title} />
      <AmountInput {...props} amount={amount ?? undefined} setAmount={setAmount} onEmpty={() => setAmount(null)} />
    </View>
  );
}
