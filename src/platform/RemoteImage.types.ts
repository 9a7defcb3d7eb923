/*
 * Props that the native and the browser version of `RemoteImage` share.
 */
import type { ImageStyle, StyleProp } from 'react-native';

export interface RemoteImageProps {
  uri: string;
  headers: Record<string, string>;
  onLoad?(): void;
  onError?(): void;
  style?: StyleProp<ImageStyle>;
  testID?: string;
}
