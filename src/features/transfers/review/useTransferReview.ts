import { usePreventRemove } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { logFirebaseEvent } from '@/analytics';
import { useAppRating } from '@/features/start';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useToasts } from '@/hooks/useToasts';
import { attachWarningsToRunProps, combineRunProps, modules } from '@/library';
import { hasModalSheets } from '@/platform/modalSheets';
import { useTransfersNavigation } from '../shared/useTransfersNavigation';
import type { TransferReviewParams } from './TransferReviewParams';
import type { Warning } from './Warnings';

/** By then the screens of the flow have gone, and with them the toasts that belonged to them. */
const SUCCESS_DELAY_MS = hasModalSheets ? 750 : 500;
const ERROR_DELAY_MS = 500;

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
  const { goBack: back } = useNavigate();
  const { exit: close } = useTransfersNavigation();
  const { throwToast } = useToasts();
  const promptRating = useAppRating();
  const { send, acknowledge, status } = modules.transfers.usePaymentRequest();

  const [warnings, setWarnings] = useState<readonly Warning[]>([]);
  const acceptedWarnings = useRef<readonly Warning[]>([]);
  const lastFailure = useRef<{ error: unknown }>(undefined);

  // Whoever went back now would never hear what became of their money.
  const [leave, setLeave] = useState<{ run(): void }>();
  const isUnderWay = status !== 'idle' && warnings.length === 0;
  usePreventRemove(isUnderWay && !leave, () => {});
  useEffect(() => leave?.run(), [leave]);

  const onSubmit = () => {
    // A bank that was told of one warning may have another, and must not come back to the first.
    const accepted = [...acceptedWarnings.current, ...warnings];
    const sent = send(
      combineRunProps(attachWarningsToRunProps(runProps, accepted), {
        onError(error) {
          lastFailure.current = { error };
        },
      }),
    );
    if (sent) {
      acceptedWarnings.current = accepted;
      lastFailure.current = undefined;
      setWarnings([]);
      logFirebaseEvent(eventName, eventDescription);
    }
  };

  const onSuccess = () => {
    // Not cancelled with the screen, which is gone by then.
    setTimeout(() => {
      throwToast({ kind: 'success', message: messaging?.success ?? 'Transfer sent' });
      acknowledge();
      if (shouldPromptReview) {
        promptRating();
      }
    }, SUCCESS_DELAY_MS);
    setLeave({ run: close });
  };

  const onError = async () => {
    if (!lastFailure.current) {
      return;
    }
    const failure = await modules.transfers.readPaymentFailure(lastFailure.current.error);
    if (failure.errors.length === 0 && failure.warnings.length > 0) {
      setWarnings(failure.warnings);
      return;
    }
    const text =
      failure.errors[0]?.description || messaging?.error || 'An error has occurred while sending this transfer';
    setTimeout(() => {
      throwToast(
        failure.mayBePosted
          ? { kind: 'info', message: modules.transfers.MAY_BE_POSTED }
          : { kind: 'error', message: text },
      );
    }, ERROR_DELAY_MS);
    setLeave({ run: back });
  };

  return { status, isUnderWay, warnings, close, back, onSubmit, onSuccess, onError };
}
