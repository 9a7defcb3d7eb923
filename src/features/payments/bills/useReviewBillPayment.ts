import { useStore } from 'react-redux';
import { buildBillPayReviewScreen, useReviewScreenHelpers } from '@/features/transfers';
import { useListPayeesRequest, useSubmitBillpayAction } from '@/hooks/billPay/billPayRequests';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { selectPayee } from '@/store/slices/billPay';
import { useFormatDay, useGetAccountName } from '@/ui/selectors';

type BillPayment = Parameters<ReturnType<typeof useSubmitBillpayAction>>[0];

/** Returns a function that opens the review screen, from which the member sends the payment. */
export function useReviewBillPayment() {
  const { t } = useL10n();
  const createAction = useSubmitBillpayAction();
  const { goToReviewScreen } = useReviewScreenHelpers();
  const { send: fetchPayees } = useListPayeesRequest();
  const { getState } = useStore<RootState>();
  const nameAccount = useGetAccountName();
  const describeDay = useFormatDay();
  return (payment: BillPayment) => {
    const shown = {
      amount: payment.amount,
      displayAccount: nameAccount(payment.accountId),
      displayPayee: selectPayee(getState(), payment.payeeId)?.getDisplayName() ?? '',
      displayDate: describeDay(payment.date),
    };
    goToReviewScreen({
      ...buildBillPayReviewScreen(shown, t),
      runProps: {
        action: createAction(payment),
        // The payment may have failed because the payee was removed on another device.
        onError: () => fetchPayees(),
      },
    });
  };
}
