import { usePreventRemove } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useRefreshAfterTransfer, useTransfersNavigation } from '@/features/transfers';
import { createIdempotencyKey, modules } from '@/library';

/** Returns a function that sends the reviewed wire, and closes the screen once the outcome is shown. */
export function useReview() {
  const [idempotencyKey] = useState(createIdempotencyKey);
  const { createWireViaTemplate } = modules.wireTemplates.useCreateWireViaTemplate();
  const { back, exit } = useTransfersNavigation();
  const { refresh } = useRefreshAfterTransfer();
  const [isSending, setIsSending] = useState(false);
  // A ref, because the second tap of a double tap arrives before the next render.
  const isPressed = useRef(false);

  // Blocks back navigation while the wire is being sent, because the member would miss the outcome.
  const [leave, setLeave] = useState<{ run(): void }>();
  usePreventRemove(isSending && !leave, () => {});
  useEffect(() => leave?.run(), [leave]);

  const send = async () => {
    if (isPressed.current) {
      return;
    }
    isPressed.current = true;
    setIsSending(true);
    const ending = await createWireViaTemplate(idempotencyKey);
    if (!ending) {
      isPressed.current = false;
      setIsSending(false);
      return;
    }
    ending.tell();
    setLeave({ run: ending.outcome === 'done' ? exit : back });
    // Refreshes the balances even if the outcome is unknown, because the money may have been sent.
    refresh();
  };
  return { send, isSending, isSent: leave !== undefined, exit };
}
