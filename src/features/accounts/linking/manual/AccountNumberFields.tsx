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
  return (
    <View>
      <Field name="routingNumber">
        {({ value, error, handleChangeText, handleEndEditing }) => (
          <InputMasked
            type="routing"
            renderTextInput={KATextInput}
            inputLabel={labels.routingNumber}
            value={value}
            error={error}
            onChangeText={(text) => handleChangeText(text)}
            onEndEditing={handleEndEditing}
            testID="routing-number"
          />
        )}
      </Field>
      <Field name="accountNumber">
        {({ value, error, handleChangeText, handleEndEditing }) => (
          <InputMasked
            type="accountNumber"
            renderTextInput={KATextInput}
            inputLabel={labels.accountNumber}
            value={value}
            error={error}
            onChangeText={(text) => handleChangeText(text)}
            onEndEditing={handleEndEditing}
            testID="account-number"
          />
        )}
      </Field>
    </View>
  );
}
