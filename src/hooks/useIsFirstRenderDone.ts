import { startTransition, useEffect, useState } from 'react';
import { runWhenIdle } from './runWhenIdle';

/** False while the phone draws what the member sees first. What lies further down the screen follows. */
export function useIsFirstRenderDone(): boolean {
  const [isWhole, setIsWhole] = useState(false);
  useEffect(() => runWhenIdle(() => startTransition(() => setIsWhole(true))), []);
  return isWhole;
}
