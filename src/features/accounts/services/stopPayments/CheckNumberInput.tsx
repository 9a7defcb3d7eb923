/*
 * Text input with a number pad. Props from the caller come last and override these defaults.
 */
import type { ComponentProps } from 'react';
import { KATextInput } from '@/ui/keyboard';

export function CheckNumberInput(props: ComponentProps<typeof KATextInput>) {
  return <KATextInput keyboardType="number-pad" autoCorrect={false} autoCapitalize="none" {...props} />;
}
