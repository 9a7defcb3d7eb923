import { usePreventRemove } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useRefreshAfterTransfer } from '@/features/transfers';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { entities, modules } from '@/library';
import { useReceiptDrawer } from '@/ui/money/useReceiptDrawer';
import { Receipt } from './Receipt';

const RECEIPT = { routeName: 'Receipt', component: Receipt };

/** Returns a function that sends the payment, and shows the receipt or an error. */
export function useReview() {
  const { navigate } = useNavigate();
  const { createACHPayment } = modules.achPayments.useCreateACHPayment();
  const { refresh } = useRefreshAfterTransfer();
  const { resetForm: forgetRecipient } = entities.recipients.ACHPaymentRecipientForm.useForm();
  const showReceipt = useReceiptDrawer(RECEIPT, () => navigate('ACHPaymentsHome'));

  const [progress, setProgress] = useState<'ready' | 'sending' | 'sent' | 'refused'>('ready');
  // A ref, because the second tap of a double tap arrives before the next render.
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
      // A rejected payment has to be edited first. After an unknown outcome, the button retries the same payment.
      setProgress(ending?.outcome === 'refused' || ending?.outcome === 'warned' ? 'refused' : 'ready');
    }
    refresh();
  };

  // Blocks back navigation while the payment is being sent, because the member would miss the outcome.
  usePreventRemove(progress === 'sending', () => {});
  const isRefused = progress === 'refused';
  useEffect(() => {
    if (isRefused) {
      navigate('ACHPaymentDetails');
    }
  }, [isRefused, navigate]);

  // Deselects the recipient after a payment. This waits for the unmount, because the receipt shows the recipient.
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
