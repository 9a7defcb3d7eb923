import { Image } from 'react-native';
import type { RemoteImageProps } from './RemoteImage.types';

/** A picture that a server shows only to some. */
export function RemoteImage({ uri, headers, onLoad, onError, ...props }: RemoteImageProps) {
  return (
    <Image
      accessibilityIgnoresInvertColors
      source={{ uri, headers }}
      onLoad={() => onLoad?.()}
      onError={() => onError?.()}
      {...props}
    />
  );
}
