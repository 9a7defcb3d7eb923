import { memo, useEffect, useState } from 'react';
import { runWhenIdle } from '@/hooks/runWhenIdle';
import type { SvgImageProps } from './SvgImage.types';

/** What the browser has read once, it shows again at no cost. */
const read = new Set<string>();

/**
 * Inside an image element a browser runs no script of the document, and loads nothing for it. The page waits while it reads
 * one, so a new picture comes right after the first frame.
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
