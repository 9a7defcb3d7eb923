import { memo, useEffect, useState } from 'react';
import { runWhenIdle } from '@/hooks/runWhenIdle';
import type { SvgImageProps } from './SvgImage.types';

/** Images that the browser has already parsed and can display without a delay. */
const read = new Set<string>();

/**
 * Browsers run no scripts and load no external resources for an SVG document in an `img` element. Parsing blocks the
 * page, so a new image is only rendered once the browser is idle.
 */
export const SvgImage = memo(function SvgImage({ xml }: SvgImageProps) {
  const [canRead, setCanRead] = useState(() => read.has(xml));
  useEffect(() => {
    const show = () => {
      read.add(xml);
      setCanRead(true);
    };
    return canRead ? undefined : runWhenIdle(show);
  }, [canRead, xml]);
  const source = canRead ? `data:image/svg+xml,${encodeURIComponent(xml)}` : undefined;
  return <img alt="" draggable={false} src={source} style={FILLING} />;
});

const FILLING = { display: 'block', width: '100%', height: '100%', objectFit: 'cover' } as const;
