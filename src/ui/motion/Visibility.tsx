/*
 * Mounts its children only while `visible` is true, so hiding them discards their state.
 */
import type { PropsWithChildren } from 'react';

export function Visibility({ visible, children }: PropsWithChildren<{ visible: boolean }>) {
  return visible ? children : null;
}
