import { useEffect, useState } from 'react';
import { Image, type ImageProps, type ImageStyle, StyleSheet } from 'react-native';
import { crashReporting } from '@/platform/crashReporting';

interface ScaledImageProps extends Omit<ImageProps, 'source'> {
  source: { uri: string };
}

function readLength(length: unknown): number | undefined {
  return typeof length === 'number' ? length : undefined;
}

/** An image of which only the width or only the height is given; the other follows from its proportions. */
export function ScaledImage({ source, style, ...props }: ScaledImageProps) {
  const flatStyle: ImageStyle = StyleSheet.flatten(style) ?? {};
  const width = readLength(flatStyle.width);
  const height = readLength(flatStyle.height);
  const { uri } = source;
  const [proportion, setProportion] = useState<number>();

  useEffect(() => {
    let isCurrent = true;
    Image.getSize(
      uri,
      (naturalWidth, naturalHeight) => isCurrent && setProportion(naturalHeight / naturalWidth),
      (error) =>
        crashReporting.reportError(new Error('getImageSize'), { extra: { uri, error: JSON.stringify(error) } }),
    );
    return () => {
      isCurrent = false;
    };
  }, [uri]);

  const drawnWidth = width ?? (height && proportion && height / proportion);
  const drawnHeight = height ?? (width && proportion && width * proportion);
  if (!drawnWidth || !drawnHeight) {
    return null;
  }
  return (
    <Image
      accessibilityIgnoresInvertColors
      {...props}
      source={source}
      style={[flatStyle, { width: drawnWidth, height: drawnHeight }]}
    />
  );
}
