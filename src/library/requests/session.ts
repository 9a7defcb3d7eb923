import { useState } from 'react';
import { useSelector } from 'react-redux';
import { useLibrary } from '../provider/useLibrary';
import type { Network } from './network';

/**
 * Returns a function that returns true once the current session has ended. Later responses must not be shown, because
 * another member may have signed in.
 */
export function createSessionEndCheck(network: Network): () => boolean {
  const session = network.currentSession?.();
  return () => network.currentSession?.() !== session;
}

/**
 * Like `useState`, but resets the value when the session changes, so that no member sees the previous member's
 * messages. For updates after a request, check `createSessionEndCheck` first.
 */
export function useSessionScopedState<Value>(initial: Value) {
  const network = useLibrary('network');
  // `currentSession` reads the store, so every change of the store may have changed the session.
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
