import { startTransition, useEffect, useState } from 'react';
import { runWhenIdle } from './runWhenIdle';

/**
 * Returns true once the phone is idle after the first render. Less important parts of a screen can then be rendered.
 */
export function useIsFirstRenderDone(): boolean {
  const [isWhole, setIsWhole] = useState(false);
  useEffect(() => runWhenIdle(() => startTransition(() => setIsWhole(true))), []);
  return isWhole;
}
