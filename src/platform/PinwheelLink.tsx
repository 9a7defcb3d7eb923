import { requireNativeView, requireOptionalNativeModule } from 'expo';
import type { ComponentType } from 'react';
import type { NativeSyntheticEvent } from 'react-native';
import { MockPinwheelLink } from './MockPinwheelLink';
import type { PinwheelError, PinwheelLinkProps } from './PinwheelLink.types';

type KitProps = Omit<PinwheelLinkProps, 'onError'> & { onError(event: NativeSyntheticEvent<PinwheelError>): void };

const NAME = 'PinwheelLink';

let Kit: ComponentType<KitProps> | undefined;

/** Pinwheel's flow for moving the member's salary to this institution. Builds without the Pinwheel SDK use a mock. */
export function PinwheelLink({ onError, ...props }: PinwheelLinkProps) {
  if (!requireOptionalNativeModule(NAME)) {
    return <MockPinwheelLink {...props} onError={onError} />;
  }
  Kit ??= requireNativeView<KitProps>(NAME);
  return <Kit {...props} onError={({ nativeEvent: { code, message } }) => onError({ code, message })} />;
}
