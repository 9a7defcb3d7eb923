import { memo } from 'react';
import type { SvgImageProps } from './SvgImage.types';

/** Inside an image element a browser runs no script of the document, and loads nothing for it. */
export const SvgImage = memo(function SvgImage({ xml }: SvgImageProps) {
  return <img alt="" draggable={false} src={`data:image/svg+xml,${encodeURIComponent(xml)}`} style={FILLING} />;
});

const FILLING = { display: 'block', width: '100%', height: '100%', objectFit: 'cover' } as const;
