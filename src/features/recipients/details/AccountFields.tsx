/*
 * Draws the account and routing number inputs shared by the ACH and wire forms, while the caller
 * supplies labels and bindings.
 */
import { InputMasked } from '@/ui/inputs/InputMasked';
import { KATextInput } from '@/ui/keyboard';

interface BoundText {
  value: string;
  onChangeText(text: string): void;
  error?: string;
}

export function AccountFields(fields: Record<'accountNumber' | 'routingNumber', BoundText & { label: string }>) {
  // The label is split off because the input expects it as inputLabel. The rest holds the value,
  // the change handler and the error, and is spread unchanged.
  const { label: accountLabel, ...accountNumber } = fields.accountNumber;
  const { label: routingLabel, ...routingNumber } = fields.routingNumber;
  return (
    <>
      <InputMasked
        type="accountNumber"
        renderTextInput={KATextInput}
        inputLabel={accountLabel}
        returnKeyType="done"
        {...accountNumber}
      />
      <InputMasked
        type="routing"
        renderTextInput={KATextInput}
        inputLabel={routingLabel}
        returnKeyType="done"
        {...routingNumber}
      />
    </>
  );
}
