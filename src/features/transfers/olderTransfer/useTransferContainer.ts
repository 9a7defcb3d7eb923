import { useState } from 'react';
import { API } from '@/hooks/scheduledTransfers/api';
import { useBuildTransferReviewProps } from '../review/builders/transferReview';
import type { TransferReviewParams } from '../review/TransferReviewParams';
import { useReviewScreenHelpers } from '../shared/useReviewScreenHelpers';
import type { TransferFormValues } from './TransferForm';

export function useTransferContainer() {
  const buildReview = useBuildTransferReviewProps();
  const { goToReviewScreen } = useReviewScreenHelpers();
  // The form's key. It changes after each transfer to reset the form, because the screen stays mounted as a tab.
  const [sentCount, setSentCount] = useState(0);

  const review = (transfer: TransferFormValues) => {
    const params: TransferReviewParams = {
      ...buildReview(transfer),
      runProps: {
        action: API.submit(transfer),
        onSuccess: () => setSentCount((count) => count + 1),
      },
      shouldPromptReview: true,
    };
    goToReviewScreen(params);
  };
  return { formKey: sentCount, review };
}
