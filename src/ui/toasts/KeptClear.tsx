import { View, type ViewProps } from 'react-native';
import { type Landmarks, useLandmark } from '@/ui/layers/landmarks';

export const keptClear: Landmarks<undefined> = new Set();

/** What a member needs while they read a notice, which is never laid over it: the way out, a balance, another try. */
export function KeptClear(props: ViewProps) {
  return <View ref={useLandmark(keptClear, undefined)} {...props} />;
}
