import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useInvokeLimit } from '@/hooks/useInvokeLimit';
import { selectUser } from '@/store/slices/session';

const MAX_ATTEMPTS = 4;

/** Limits a member's biometric attempts. After four failures, the next attempt calls `onExceed` instead. */
export function useAttemptLimit<Excess>(onExceed: () => Excess) {
  const memberId = useSelector(selectUser)?.id;
  const { invokeLimit, resetCount } = useInvokeLimit({ maxCalls: MAX_ATTEMPTS, onExceed });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the count restarts for each member
  useEffect(resetCount, [memberId, resetCount]);
  return { invokeLimit, resetCount };
}
