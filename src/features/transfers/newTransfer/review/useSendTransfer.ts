import { usePreventRemove } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useIntervalCallback } from '@/hooks/useIntervalCallback';
import { createIdempotencyKey, modules, useReferenceTo } from '@/library';
import type { RootState } from '@/store/reducers';
import { useReceiptDrawer } from '@/ui/money/useReceiptDrawer';
import type { Warning } from '../../review/Warnings';
import { TransferScreenNames } from '../../shared/TransferScreenNames';
import { useRefreshAfterTransfer } from '../../shared/useRefreshAfterTransfer';
import { useTransfersNavigation } from '../../shared/useTransfersNavigation';
import { TransferReceipt } from '../receipt/TransferReceipt';

const CHECK_INTERVAL_MS = 1000;
const MAX_CHECKS = 6;

/**
 * Sends the transfer, and shows the receipt when the outcome is known or after `MAX_CHECKS` status requests. Sending
 * the transfer again accepts the bank's warnings.
 */
export function useSendTransfer() {
  const store = useStore<RootState>();
  const [idempotencyKey] = useState(createIdempotencyKey);
  const { submitTransfer, tell } = modules.transfers.useSubmitTransfer(idempotencyKey);
  const { getInstantPayment } = modules.transfers.useGetDownstreamInstantPayment();
  const isOutcomeKnown = modules.transfers.useReceiptReady();
  const paymentId = modules.transfers.useSubmittedTransferId();
  const { openMenu } = useTransfersNavigation();
  const receipt = { routeName: TransferScreenNames.transferFundsReceipt, component: TransferReceipt };
  const showReceipt = useReceiptDrawer(receipt, openMenu);
  const { refresh } = useRefreshAfterTransfer();

  const [progress, setProgress] = useState<'ready' | 'sending' | 'sent'>('ready');
  const [checkCount, setCheckCount] = useState(0);
  const isSending = progress === 'sending';
  // A ref, because the state doesn't change between two quick presses before the next render.
  const isPressed = useRef(false);
  const [warnings, setWarnings] = useState<readonly Warning[]>([]);
  const acceptedWarnings = useRef<Warning[]>([]);

  const send = async () => {
    if (isPressed.current) {
      return;
    }
    isPressed.current = true;
    // Includes the warnings accepted in earlier attempts, because the bank would otherwise repeat them.
    const accepted = [...acceptedWarnings.current, ...warnings];
    const submission = submitTransfer({}, accepted);
    setWarnings([]);
    setProgress('sending');
    const result = await submission;
    if ('error' in result && result.error.isCancelled) {
      isPressed.current = false;
      setProgress('ready');
      setWarnings(warnings);
      return;
    }
    acceptedWarnings.current = accepted;
    // A rejected instant transfer sets `transferState`, and has a receipt instead of an error message.
    if ('error' in result && !store.getState().transfers.transferState) {
      isPressed.current = false;
      setProgress('ready');
      const { warnings: newWarnings } = result.error;
      if (newWarnings) {
        tell(() => setWarnings(newWarnings));
      }
      // After a lost response, the money may have been transferred, so the accounts are fetched again.
      refresh();
    }
  };

  const check = () => {
    getInstantPayment();
    setCheckCount((count) => count + 1);
  };
  useIntervalCallback(check, { start: isSending && paymentId !== undefined }, { interval: CHECK_INTERVAL_MS });

  const isOver = isSending && (isOutcomeKnown || checkCount >= MAX_CHECKS);
  const finish = useReferenceTo(() => {
    setProgress('sent');
    tell(showReceipt);
    refresh();
  });
  useEffect(() => {
    if (isOver) {
      finish.current();
    }
  }, [isOver, finish]);

  // Keeps the member on this screen until the outcome is shown.
  usePreventRemove(isSending, () => {});

  return { send, warnings, isSending, isSent: progress === 'sent' };
}
