import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';

/** Apple draws the button of its wallet itself, and allows no other. Elsewhere the application draws one. */
export const NativeWalletButton: ComponentType<ViewProps> | undefined = undefined as
  | ComponentType<ViewProps>
  | undefined;
