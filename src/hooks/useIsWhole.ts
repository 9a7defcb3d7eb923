import { startTransition, useEffect, useState } from 'react';
import { whenIdle } from './whenIdle';

/** False while the phone draws what the member sees first. What lies further down the screen follows. */
export function useIsWhole(): boolean {
  const [isWhole, setIsWhole] = useState(false);
  useEffect(() => whenIdle(() => startTransition(() => setIsWhole(true))), []);
  return isWhole;
}
