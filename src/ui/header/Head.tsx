import { View, type ViewProps } from 'react-native';
import { type Landmarks, useLandmark } from '@/ui/layers/landmarks';

export const heads: Landmarks<undefined> = new Set();

/** What a screen or a drawer is known and left by: its title, the way out, the balance. Notices keep clear of it. */
export function Head(props: ViewProps) {
  return <View ref={useLandmark(heads, undefined)} {...props} />;
}
