import { useState } from 'react';
import { useSelector } from 'react-redux';
import { useLibrary } from '../provider/useLibrary';
import type { Network } from './network';

/**
 * Remembers whose session it is. The returned function tells whether that session has since ended: what still arrives
 * for it belongs to nobody who is looking at the screen.
 */
export function createSessionEndCheck(network: Network): () => boolean {
  const session = network.currentSession?.();
  return () => network.currentSession?.() !== session;
}

/**
 * A state that starts afresh with each session, so that nobody is shown what the member before was told. Who changes it
 * late asks `createSessionEndCheck` first.
 */
export function useStateOfSession<Value>(initial: Value) {
  const network = useLibrary('network');
  // The host knows its session from the store, so each change of the store may have changed it.
  const session = useSelector(() => network.currentSession?.());
  const [held, setHeld] = useState({ session, value: initial });
  if (held.session !== session) {
    setHeld({ session, value: initial });
  }

  const change = (update: (current: Value) => Value) => {
    const session = network.currentSession?.();
    setHeld((current) => ({ session, value: update(current.session === session ? current.value : initial) }));
  };
  return [held.value, change] as const;
}
