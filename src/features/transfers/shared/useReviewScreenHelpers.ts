import { useCallback } from 'react';
import { logFirebaseEvent } from '@/analytics';
import type { ScreenParameters } from '@/hooks/navigation/routes';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useObjectMemo } from '@/library';
import { TransferScreenNames } from './TransferScreenNames';

/** Returns a function that opens the review screen shared by the older payment flows. */
export function useReviewScreenHelpers() {
  const { navigate } = useNavigate();
  const goToReviewScreen = useCallback(
    (params: ScreenParameters['TransferReview']) => {
      navigate(TransferScreenNames.review, params);
      logFirebaseEvent('tap_review');
    },
    [navigate],
  );
  return useObjectMemo({ goToReviewScreen });
}
