/*
 * Binds a group of radio buttons to one choice field of ManualAccount, under a title that screen
 * readers treat as a header.
 */
import { View } from 'react-native';
import { makeField } from '@/ui/forms';
import { RadioButtons } from '@/ui/inputs/choices/RadioButtons';
import { TextComponent } from '@/ui/text/TextComponent';
import type { ManualAccount } from './manualForm';

const Field = makeField<ManualAccount>();

interface AccountKindFieldProps {
  /**
   * Limited to the two fields that are answered from a list of options. The name doubles as the
   * test id of the buttons.
   */
  name: 'productType' | 'accountPurpose';
  title: string;
  options: readonly { id: string; label: string }[];
}

/** Radio buttons for the type or the purpose of an account. */
export function AccountKindField({ name, title, options }: AccountKindFieldProps) {
  return (
    <View style={{ gap: 12 }}>
      <TextComponent p1 semiBold black accessibilityRole="header">
        {title}
      </TextComponent>
      <Field name={name}>
        {(field) => <RadioButtons options={options} {...field} scrollEnabled={false} testID={name} />}
      </Field>
    </View>
  );
}
