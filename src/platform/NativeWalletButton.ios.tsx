import { requireNativeView } from 'expo';
import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';

let RtnWallet: ComponentType<ViewProps> | undefined;

/** Must only be rendered in builds that contain the native `RtnWallet` module. */
export function NativeWalletButton(props: ViewProps) {
  RtnWallet ??= requireNativeView<ViewProps>('RtnWallet');
  return <RtnWallet {...props} />;
}
