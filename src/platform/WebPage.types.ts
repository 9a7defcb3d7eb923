import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebPageHandle {
  /** One page back in the page's own history. */
  goBack(): void;
}

export interface WebPageProps {
  source: { uri: string };
  /** The visit leaves nothing behind on the device. */
  incognito?: boolean;
  bounces?: boolean;
  onLoadStart?(): void;
  /** The progress goes from 0 to 1. */
  onLoadProgress?(event: { nativeEvent: { progress: number } }): void;
  onLoadEnd?(): void;
  onNavigationStateChange?(state: { canGoBack: boolean }): void;
  /** Refuses a load by returning false. */
  onShouldStartLoadWithRequest?(request: { url: string }): boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  ref?: Ref<WebPageHandle>;
}
