import { useCallback } from 'react';
import { logFirebaseEvent } from '@/analytics';
import type { ScreenParameters } from '@/hooks/navigation/routes';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useObjectMemo } from '@/library';
import { TransferScreenNames } from './TransferScreenNames';

/** The way from the older forms to the review that they share. */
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
