import { usePreventRemove } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { useAppRating } from '@/features/start';
import { useListPaymentsRequest } from '@/hooks/billPay/billPayRequests';
import { useFetchScheduledTransfers } from '@/hooks/scheduledTransfers/scheduledTransferRequests';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { attachWarningsToRunProps, modules } from '@/library';
import { hasModalSheets } from '@/platform/modalSheets';
import type { RootState } from '@/store/reducers';
import { selectSessionId } from '@/store/slices/session';
import { useRefreshAfterTransfer } from '../shared/useRefreshAfterTransfer';
import { useTransfersNavigation } from '../shared/useTransfersNavigation';
import type { TransferReviewParams } from './TransferReviewParams';
import type { Warning } from './Warnings';

/** Time until the screens of the payment flow have closed. Earlier toasts would be closed together with them. */
const SUCCESS_DELAY_MS = hasModalSheets ? 750 : 500;
const ERROR_DELAY_MS = 500;

/** Time between the success toast and the warning that no other user can approve the payment. */
const APPROVAL_ALERT_DELAY_MS = 5000;

/**
 * Sends the reviewed payment and shows its outcome. Call `onSuccess` and `onError` at the end of the loader's
 * animation, not when the response arrives.
 */
export function useTransferReview(
  runProps: TransferReviewParams['runProps'],
  messaging: TransferReviewParams['messaging'],
  shouldPromptReview: boolean | undefined,
  eventName: string,
  eventDescription?: string,
) {
  const { t } = useL10n();
  const store = useStore<RootState>();
  const { back, exit: close } = useTransfersNavigation();
  const promptRating = useAppRating();
  const { send, status } = modules.transfers.usePaymentRequest();
  const { showAlert } = modules.achPayments.useShowUserNeedsApprovalAlert('wire');
  const { throwToast } = useToasts();
  const { refresh } = useRefreshAfterTransfer();
  const { send: fetchScheduledTransfers } = useFetchScheduledTransfers();
  const { send: fetchScheduledBills } = useListPaymentsRequest();

  const [warnings, setWarnings] = useState<readonly Warning[]>([]);
  const acceptedWarnings = useRef<readonly Warning[]>([]);
  const lastEnding = useRef<ReturnType<typeof send>>(undefined);

  // Keeps the member on this screen while the payment is being sent. `leave` is set when the screen may close.
  const [leave, setLeave] = useState<{ run(): void }>();
  const isUnderWay = status !== 'idle' && warnings.length === 0;
  usePreventRemove(isUnderWay && !leave, () => {});
  useEffect(() => leave?.run(), [leave]);

  const onSubmit = () => {
    // Includes the warnings accepted in earlier attempts, because the bank would otherwise repeat them.
    const accepted = [...acceptedWarnings.current, ...warnings];
    const sent = send({
      ...attachWarningsToRunProps(runProps, accepted),
      texts: {
        success: messaging?.success ?? t('transfer-toast-success', 'Transfer sent'),
        error:
          messaging?.error ??
          t('transfer-toast-error-unexplained', 'An error has occurred while sending this transfer'),
        unknown: messaging?.unknown,
      },
    });
    if (sent) {
      lastEnding.current = sent;
      sent.then((ending) => {
        if (!ending) {
          // The payment wasn't sent, so the member has to accept the warnings again.
          setWarnings(warnings);
          return;
        }
        acceptedWarnings.current = accepted;
        if (ending.outcome === 'done' || ending.outcome === 'unknown') {
          // After an unknown outcome, the payment may have been made, so the data is fetched again as after a success.
          refresh();
          fetchScheduledTransfers();
          fetchScheduledBills();
        }
      });
      setWarnings([]);
      logFirebaseEvent(eventName, eventDescription);
    }
  };

  /** Calls a function after a delay, unless the session has ended by then. */
  const runLater = (run: () => void, delayMs: number) => {
    const session = selectSessionId(store.getState());
    setTimeout(() => selectSessionId(store.getState()) === session && run(), delayMs);
  };

  const finish = async () => {
    const ending = await lastEnding.current;
    if (!ending) {
      return;
    }
    if (ending.outcome === 'warned') {
      ending.tell(() => setWarnings(ending.warnings));
      return;
    }
    const isDone = ending.outcome === 'done';
    // These timers aren't cleared on unmount, because they run after the screen has closed.
    setTimeout(() => ending.tell(), isDone ? SUCCESS_DELAY_MS : ERROR_DELAY_MS);
    const alert = showAlert ? messaging?.userNeedsApprovalAlert : undefined;
    if (isDone && alert) {
      runLater(() => throwToast({ kind: 'error', message: alert }), SUCCESS_DELAY_MS + APPROVAL_ALERT_DELAY_MS);
    }
    if (isDone && shouldPromptReview) {
      runLater(promptRating, SUCCESS_DELAY_MS);
    }
    setLeave({ run: isDone ? close : back });
  };

  return { status, isUnderWay, warnings, close, back, onSubmit, onSuccess: finish, onError: finish };
}
