import { View, type ViewProps } from 'react-native';
import { notifyLayoutChange, type RegisteredViews, useRegisterLandmark } from '@/ui/layers/landmarks';

interface KeptClearProps extends ViewProps {
  /** Not at the price of a notice that nobody can read whole. */
  ifPossible?: boolean;
}

export const toastFreeAreas: RegisteredViews<{ ifPossible: boolean }> = new Set();

/** What a member needs while they read a notice, which is never laid over it: the way out, an amount, another try. */
export function ToastFreeArea({ ifPossible = false, onLayout, ...props }: KeptClearProps) {
  return (
    <View
      ref={useRegisterLandmark(toastFreeAreas, { ifPossible })}
      onLayout={(event) => {
        onLayout?.(event);
        notifyLayoutChange();
      }}
      {...props}
    />
  );
}
