import { buildBillPayReviewScreen, useRefreshAfterTransfer, useReviewScreenHelpers } from '@/features/transfers';
import { useListPaymentsRequest, useSubmitBillpayAction } from '@/hooks/billPay/billPayRequests';
import { useL10n } from '@/l10n';

type BillPayment = Parameters<ReturnType<typeof useSubmitBillpayAction>>[0] &
  Parameters<typeof buildBillPayReviewScreen>[0];

/** Leads from the filled-in form to the review, which sends the payment. */
export function useReviewBillPayment() {
  const { t } = useL10n();
  const createAction = useSubmitBillpayAction();
  const { goToReviewScreen } = useReviewScreenHelpers();
  const { refresh } = useRefreshAfterTransfer();
  const { send: fetchPayments } = useListPaymentsRequest();
  return (payment: BillPayment) =>
    goToReviewScreen({
      ...buildBillPayReviewScreen(payment, t),
      runProps: {
        action: createAction(payment),
        onSuccess() {
          fetchPayments();
          refresh();
        },
      },
    });
}
