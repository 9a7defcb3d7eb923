import { memo } from 'react';
import { SvgCss } from 'react-native-svg/css';
import type { SvgImageProps } from './SvgImage.types';

function ignoreError(): void {}

/** Fills its frame with a picture that arrived as a text. One that can't be read leaves the frame empty. */
export const SvgImage = memo(function SvgImage({ xml }: SvgImageProps) {
  return <SvgCss xml={xml} width="100%" height="100%" preserveAspectRatio="xMidYMid slice" onError={ignoreError} />;
});
