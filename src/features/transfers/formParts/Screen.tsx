import type { PropsWithChildren } from 'react';
import { FormScreen } from '@/ui/screens/FormScreen';

/** Layout of the older forms, which include their own submit button. */
export function Screen({ title, children }: PropsWithChildren<{ title?: string }>) {
  return (
    // With "never", a tap that closes the keyboard doesn't also press a button.
    <FormScreen title={title} keyboardShouldPersistTaps="never">
      {children}
    </FormScreen>
  );
}
