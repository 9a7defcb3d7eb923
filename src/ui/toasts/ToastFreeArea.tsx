import { View, type ViewProps } from 'react-native';
import { notifyLayoutChange, type RegisteredViews, useRegisterLandmark } from '@/ui/layers/landmarks';

interface KeptClearProps extends ViewProps {
  /** Lets toasts cover this area if they don't fit anywhere else. */
  ifPossible?: boolean;
}

export const toastFreeAreas: RegisteredViews<{ ifPossible: boolean }> = new Set();

/** Area that toasts must not cover, such as a close button, an amount or a retry button. */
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
