import type { ComponentProps } from 'react';
import { KATextInput } from '@/ui/keyboard';
import { InputMasked } from './InputMasked';

interface NameInputProps extends Omit<ComponentProps<typeof InputMasked<'name'>>, 'type' | 'inputLabel'> {
  label: string;
}

/** A field for the name of a person, street or city, without auto-correction. Its value has plain apostrophes. */
export function NameInput({ label, ...props }: NameInputProps) {
  return <InputMasked type="name" renderTextInput={KATextInput} inputLabel={label} {...props} />;
}
