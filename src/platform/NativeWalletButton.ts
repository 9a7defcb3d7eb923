import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';

/** Apple requires its own native "Add to Apple Wallet" button. On other platforms, the application renders its own. */
export const NativeWalletButton: ComponentType<ViewProps> | undefined = undefined as
  | ComponentType<ViewProps>
  | undefined;
