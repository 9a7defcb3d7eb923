import { useLayoutEffect } from 'react';
import { refuseSlowestTap } from './doubleTap';

/**
 * For what decides with one tap about other people's money or rights. When it comes, the place of the tap that has brought it
 * takes no other for a second. Everywhere else it takes them as soon as any screen.
 */
export function useSlowTapGuard(): void {
  useLayoutEffect(refuseSlowestTap, []);
}
