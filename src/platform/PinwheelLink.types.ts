import type { StyleProp, ViewStyle } from 'react-native';

export interface PinwheelError {
  code: string;
  message: string;
}

export interface PinwheelLinkProps {
  /** Authenticates the member with Pinwheel. */
  linkToken: string;
  /** Called when the direct deposit has been switched. The flow stays open. */
  onSuccess(): void;
  onError(error: PinwheelError): void;
  onExit(): void;
  style?: StyleProp<ViewStyle>;
}
