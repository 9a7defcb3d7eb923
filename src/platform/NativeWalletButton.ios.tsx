import { requireNativeView } from 'expo';
import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';

let RtnWallet: ComponentType<ViewProps> | undefined;

/** A build without the wallet's native part must never draw it. */
export function NativeWalletButton(props: ViewProps) {
  RtnWallet ??= requireNativeView<ViewProps>('RtnWallet');
  return <RtnWallet {...props} />;
}
