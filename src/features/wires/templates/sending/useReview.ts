import { usePreventRemove } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useRefreshAfterTransfer, useTransfersNavigation } from '@/features/transfers';
import { createIdempotencyKey, modules } from '@/library';

/** Sends the wire that was reviewed, and leaves once it is known what became of it. */
export function useReview() {
  const [idempotencyKey] = useState(createIdempotencyKey);
  const { createWireViaTemplate } = modules.wireTemplates.useCreateWireViaTemplate();
  const { back, exit } = useTransfersNavigation();
  const { refresh } = useRefreshAfterTransfer();
  const [isSending, setIsSending] = useState(false);
  // Two quick presses see the same drawing.
  const isPressed = useRef(false);

  // Whoever went back now would never hear what became of their money.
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
    // The money may have moved without an answer, and the member will look for it.
    refresh();
  };
  return { send, isSending, isSent: leave !== undefined, exit };
}
