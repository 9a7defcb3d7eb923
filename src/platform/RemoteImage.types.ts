import type { ImageStyle, StyleProp } from 'react-native';

export interface RemoteImageProps {
  uri: string;
  /** Say who is asking. */
  headers: Record<string, string>;
  onLoad?(): void;
  onError?(): void;
  style?: StyleProp<ImageStyle>;
  testID?: string;
}
