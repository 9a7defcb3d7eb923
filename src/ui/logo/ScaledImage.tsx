/*
 * Measures an image by its URI and derives the missing dimension from its proportion. Nothing is
 * rendered until both dimensions are known, so a failed measurement is reported and leaves the
 * space empty unless the style has both.
 */
import { useEffect, useState } from 'react';
import { Image, type ImageProps, type ImageStyle, StyleSheet } from 'react-native';
import { captureException } from '@/platform/captureException';

interface ScaledImageProps extends Omit<ImageProps, 'source'> {
  source: { uri: string };
}

/**
 * Percentages and "auto" count as unspecified, because they can't be multiplied by the proportion.
 */
function parseLength(length: unknown): number | undefined {
  return typeof length === 'number' ? length : undefined;
}

/** Image for which only the width or the height is specified. The other is calculated from the aspect ratio. */
export function ScaledImage({ source, style, ...props }: ScaledImageProps) {
  const flatStyle: ImageStyle = StyleSheet.flatten(style) ?? {};
  const width = parseLength(flatStyle.width);
  const height = parseLength(flatStyle.height);
  const { uri } = source;
  const [measured, setMeasured] = useState<{ uri: string; proportion: number }>();
  // After a change of URI, the old proportion is ignored, so that the new image is never drawn in
  // the shape of the previous one.
  const proportion = measured?.uri === uri ? measured.proportion : undefined;

  useEffect(() => {
    // Cleared by the cleanup, so that a late result for an earlier URI can't replace the current
    // one.
    let isCurrent = true;
    Image.getSize(
      uri,
      (naturalWidth, naturalHeight) => isCurrent && setMeasured({ uri, proportion: naturalHeight / naturalWidth }),
      (error) =>
        captureException('getImageSize', {
          // A data URL contains the image itself, which may be private.
          extra: {
            uri: uri.startsWith('data:') ? 'data:' : uri,
            error: JSON.stringify(error instanceof Error ? error.message : error),
          },
        }),
    );
    return () => {
      isCurrent = false;
    };
  }, [uri]);

  // The proportion is height divided by width. An image of 400 by 100 has 0.25, so a width of 200
  // gives a height of 50, and a height of 50 gives a width of 200.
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
