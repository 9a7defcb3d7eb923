import type { PropsWithChildren } from 'react';

/** Shows its content while `visible`, without any animation. */
export function Visibility({ visible, children }: PropsWithChildren<{ visible: boolean }>) {
  return visible ? children : null;
}
