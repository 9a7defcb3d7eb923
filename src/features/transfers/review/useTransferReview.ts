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

/** By then the screens of the flow have gone, and with them the toasts that belonged to them. */
const SUCCESS_DELAY_MS = hasModalSheets ? 750 : 500;
const ERROR_DELAY_MS = 500;

/** After the good news. */
const APPROVAL_ALERT_DELAY_MS = 5000;

/**
 * Sends what was reviewed, and tells what became of it. The loader decides when: `onSuccess` and `onError` are for the
 * end of its animation, not for the reply.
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

  // Whoever went back now would never hear what became of their money.
  const [leave, setLeave] = useState<{ run(): void }>();
  const isUnderWay = status !== 'idle' && warnings.length === 0;
  usePreventRemove(isUnderWay && !leave, () => {});
  useEffect(() => leave?.run(), [leave]);

  const onSubmit = () => {
    // A bank that was told of one warning may have another, and must not come back to the first.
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
          // Nothing was sent after all, and the question stands again.
          setWarnings(warnings);
          return;
        }
        acceptedWarnings.current = accepted;
        if (ending.outcome === 'done' || ending.outcome === 'unknown') {
          // Without a response the payment may have been made as well, and the member will look for it.
          refresh();
          fetchScheduledTransfers();
          fetchScheduledBills();
        }
      });
      setWarnings([]);
      logFirebaseEvent(eventName, eventDescription);
    }
  };

  /** Does nothing for a member who has signed out by then. */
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
    // None of it is cancelled with the screen, which is gone by then.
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
