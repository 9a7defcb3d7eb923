import { View, type ViewProps } from 'react-native';
import { type Landmarks, tellMovement, useLandmark } from '@/ui/layers/landmarks';

interface KeptClearProps extends ViewProps {
  /** Not at the price of a notice that nobody can read whole. */
  ifPossible?: boolean;
}

export const keptClear: Landmarks<{ ifPossible: boolean }> = new Set();

/** What a member needs while they read a notice, which is never laid over it: the way out, an amount, another try. */
export function KeptClear({ ifPossible = false, onLayout, ...props }: KeptClearProps) {
  return (
    <View
      ref={useLandmark(keptClear, { ifPossible })}
      onLayout={(event) => {
        onLayout?.(event);
        tellMovement();
      }}
      {...props}
    />
  );
}
