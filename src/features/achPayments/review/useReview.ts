import { usePreventRemove } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useRefreshAfterTransfer } from '@/features/transfers';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { entities, modules } from '@/library';
import { useReceiptDrawer } from '@/ui/money/useReceiptDrawer';
import { Receipt } from './Receipt';

const RECEIPT = { routeName: 'Receipt', component: Receipt };

/** Sends the payment, and tells the member what became of it. */
export function useReview() {
  const { navigate } = useNavigate();
  const { createACHPayment } = modules.achPayments.useCreateACHPayment();
  const { refresh } = useRefreshAfterTransfer();
  const { resetForm: forgetRecipient } = entities.recipients.ACHPaymentRecipientForm.useForm();
  const showReceipt = useReceiptDrawer(RECEIPT, () => navigate('ACHPaymentsHome'));

  const [progress, setProgress] = useState<'ready' | 'sending' | 'sent' | 'refused'>('ready');
  // Two quick presses see the same drawing.
  const isPressed = useRef(false);

  const send = async () => {
    if (isPressed.current) {
      return;
    }
    isPressed.current = true;
    setProgress('sending');
    const ending = await createACHPayment();
    if (ending?.outcome === 'done') {
      setProgress('sent');
      ending.tell(showReceipt);
    } else {
      isPressed.current = false;
      ending?.tell();
      // What the bank refuses has to be changed. Without its answer, the same payment is sent again from here.
      setProgress(ending?.outcome === 'refused' || ending?.outcome === 'warned' ? 'refused' : 'ready');
    }
    refresh();
  };

  // Whoever went back now would never hear what became of their money.
  usePreventRemove(progress === 'sending', () => {});
  const isRefused = progress === 'refused';
  useEffect(() => {
    if (isRefused) {
      navigate('ACHPaymentDetails');
    }
  }, [isRefused, navigate]);

  // The next payment begins with nobody chosen, but nothing changes while this one is still in sight.
  useEffect(
    () => () => {
      if (isPressed.current) {
        forgetRecipient();
      }
    },
    [forgetRecipient],
  );

  return { send, isSending: progress === 'sending', isSent: progress === 'sent' || isRefused };
}
