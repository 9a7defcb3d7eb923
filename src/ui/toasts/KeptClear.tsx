import { View, type ViewProps } from 'react-native';
import { type Landmarks, useLandmark } from '@/ui/layers/landmarks';

interface KeptClearProps extends ViewProps {
  /** Not at the price of a notice that nobody can read whole. */
  ifPossible?: boolean;
  /**
   * For rows that end with buttons of their own. A notice at the foot of the window never hides what a button in sight is about.
   */
  exceptFoot?: boolean;
}

export const keptClear: Landmarks<{ ifPossible: boolean; exceptFoot: boolean }> = new Set();

/** What a member needs while they read a notice, which is never laid over it: the way out, an amount, another try. */
export function KeptClear({ ifPossible = false, exceptFoot = false, ...props }: KeptClearProps) {
  return <View ref={useLandmark(keptClear, { ifPossible, exceptFoot })} {...props} />;
}
