import { memo } from 'react';
import { SvgCss } from 'react-native-svg/css';
import type { SvgImageProps } from './SvgImage.types';

function ignoreError(): void {}

/** Fills its container with an SVG image. The container stays empty if the image is invalid. */
export const SvgImage = memo(function SvgImage({ xml }: SvgImageProps) {
  return <SvgCss xml={xml} width="100%" height="100%" preserveAspectRatio="xMidYMid slice" onError={ignoreError} />;
});
