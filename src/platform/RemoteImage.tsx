/*
 * Lets the native `Image` send the headers itself, and calls `onLoad` and `onError` without the
 * event that `Image` passes.
 */
import { Image } from 'react-native';
import type { RemoteImageProps } from './RemoteImage.types';

/** An image whose server requires authentication headers. */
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
