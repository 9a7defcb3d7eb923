import type { ComponentProps } from 'react';
import { KATextInput } from '@/ui/keyboard';
import { InputMasked } from './InputMasked';

interface NameInputProps extends Omit<ComponentProps<typeof InputMasked<'name'>>, 'type' | 'inputLabel'> {
  label: string;
}

/** The field for what somebody, a street or a town is called. No keyboard corrects it, and it is kept as others write it. */
export function NameInput({ label, ...props }: NameInputProps) {
  return <InputMasked type="name" renderTextInput={KATextInput} inputLabel={label} {...props} />;
}
