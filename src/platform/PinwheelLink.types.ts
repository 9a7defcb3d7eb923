import type { StyleProp, ViewStyle } from 'react-native';

export interface PinwheelError {
  code: string;
  message: string;
}

export interface PinwheelLinkProps {
  /** Lets the member in. */
  linkToken: string;
  /** The deposit has been switched. The member is still there. */
  onSuccess(): void;
  onError(error: PinwheelError): void;
  /** The member wants to leave. */
  onExit(): void;
  style?: StyleProp<ViewStyle>;
}
