/*
 * Exposes the latest status from JHA's SDK as React state. The hook starts with `Idle`, subscribes
 * when its component mounts, passes each reported status straight to the state setter, and removes
 * the subscription on unmount, so that no listener outlives the component.
 */
import { useEffect, useState } from 'react';
import { zelleKits } from '@/platform/zelle';
import type { JhaZelleStatus } from '@/platform/zelle.types';

/** Status values reported by JHA's SDK. */
export const Status = {
  /** No status has been reported yet. */
  Idle: 'idle',
  Success: 'success',
  Cancel: 'cancel',
  Error: 'error',
  Visible: 'visible',
  Invisible: 'invisible',
  LostFocus: 'lost-focus',
} as const satisfies Record<string, JhaZelleStatus | 'idle'>;

type ZelleStatus = (typeof Status)[keyof typeof Status];

export function useZelleStatus(): ZelleStatus {
  const [status, setStatus] = useState<ZelleStatus>(Status.Idle);
  useEffect(() => {
    const subscription = zelleKits.onJhaStatus(setStatus);
    return () => subscription.remove();
  }, []);
  return status;
}
