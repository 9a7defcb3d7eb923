import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useInvokeLimit } from '@/hooks/useInvokeLimit';
import { selectUser } from '@/store/slices/session';

const MAX_ATTEMPTS = 4;

/** Counts how often a member has shown their face or finger in vain. A fifth attempt calls `onExceed` in its place. */
export function useAttemptLimit<Excess>(onExceed: () => Excess) {
  const memberId = useSelector(selectUser)?.id;
  const { invokeLimit, resetCount } = useInvokeLimit({ maxCalls: MAX_ATTEMPTS, onExceed });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the attempts of one member must not cost the next their enrolment
  useEffect(resetCount, [memberId, resetCount]);
  return { invokeLimit, resetCount };
}
