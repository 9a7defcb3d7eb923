import { useState } from 'react';
import { API } from '@/hooks/scheduledTransfers/api';
import { useFetchScheduledTransfers } from '@/hooks/scheduledTransfers/scheduledTransferRequests';
import { useBuildTransferReviewProps } from '../review/builders/transferReview';
import type { TransferReviewParams } from '../review/TransferReviewParams';
import { useRefreshAfterTransfer } from '../shared/useRefreshAfterTransfer';
import { useReviewScreenHelpers } from '../shared/useReviewScreenHelpers';
import type { TransferFormValues } from './TransferForm';

export function useTransferContainer() {
  const buildReview = useBuildTransferReviewProps();
  const { goToReviewScreen } = useReviewScreenHelpers();
  const { send: fetchScheduledTransfers } = useFetchScheduledTransfers();
  const { refresh } = useRefreshAfterTransfer();
  // As a tab the screen stays, and must not offer what was just sent once more.
  const [sentCount, setSentCount] = useState(0);

  const review = (transfer: TransferFormValues) => {
    const params: TransferReviewParams = {
      ...buildReview(transfer),
      runProps: {
        action: API.submit(transfer),
        onSuccess() {
          fetchScheduledTransfers();
          refresh();
          setSentCount((count) => count + 1);
        },
      },
      shouldPromptReview: true,
    };
    goToReviewScreen(params);
  };
  return { formKey: sentCount, review };
}
