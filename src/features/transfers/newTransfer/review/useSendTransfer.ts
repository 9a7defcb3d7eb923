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
 * Sends the transfer, and shows the receipt once it is known what became of it, or once that has taken too long. Whoever
 * sends it again accepts what the bank has warned of.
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
  // Two quick presses see the same drawing.
  const isPressed = useRef(false);
  const [warnings, setWarnings] = useState<readonly Warning[]>([]);
  const acceptedWarnings = useRef<Warning[]>([]);

  const send = async () => {
    if (isPressed.current) {
      return;
    }
    isPressed.current = true;
    // A bank that was told of one warning may have another, and must not come back to the first.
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
    // A refused instant transfer ends with an error and has a receipt all the same.
    if ('error' in result && !store.getState().transfers.transferState) {
      isPressed.current = false;
      setProgress('ready');
      const { warnings: newWarnings } = result.error;
      if (newWarnings) {
        tell(() => setWarnings(newWarnings));
      }
      // The money may have moved without an answer, and the member will look for it.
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

  // Whoever went back now would never hear what became of their money.
  usePreventRemove(isSending, () => {});

  return { send, warnings, isSending, isSent: progress === 'sent' };
}
