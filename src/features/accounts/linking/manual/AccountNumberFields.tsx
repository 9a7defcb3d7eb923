/*
 * Renders the masked inputs for the routing and account numbers, shared by both manual linking
 * forms. Each input is bound to the ManualAccount field of its name, while the caller passes the
 * labels, because the forms use different translation ids.
 */
import { View } from 'react-native';
import { makeField } from '@/ui/forms';
import { InputMasked } from '@/ui/inputs/InputMasked';
import { KATextInput } from '@/ui/keyboard';
import type { ManualAccount } from './manualForm';

const Field = makeField<ManualAccount>();

interface AccountNumberFieldsProps {
  labels: { routingNumber: string; accountNumber: string };
}

export function AccountNumberFields({ labels }: AccountNumberFieldsProps) {
  // `testID` follows the spread, so nothing in `field` can replace it.
  return (
    <View>
      <Field name="routingNumber">
        {(field) => (
          <InputMasked
            type="routing"
            renderTextInput={KATextInput}
            inputLabel={labels.routingNumber}
            {...field}
            testID="routing-number"
          />
        )}
      </Field>
      <Field name="accountNumber">
        {(field) => (
          <InputMasked
            type="accountNumber"
            renderTextInput={KATextInput}
            inputLabel={labels.accountNumber}
            {...field}
            testID="account-number"
          />
        )}
      </Field>
    </View>
  );
}
