import type { PropsWithChildren } from 'react';
import { FormScreen } from '@/ui/screens/FormScreen';

/** Holds one of the older forms, which end with their button. */
export function Screen({ title, children }: PropsWithChildren<{ title?: string }>) {
  return (
    // A tap that is meant to close the keyboard presses nothing below it.
    <FormScreen title={title} keyboardShouldPersistTaps="never">
      {children}
    </FormScreen>
  );
}
