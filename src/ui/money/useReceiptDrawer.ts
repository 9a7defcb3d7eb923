import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useReferenceTo } from '@/library';
import { type DrawerScreenDescriptor, useDrawer } from '@/ui/drawers';

/** What the member asks for instead of the feed. */
export const ANOTHER_PAYMENT = 'anotherPayment';

/** Gives the function that shows the receipt of what was sent from this screen. Once it has gone, so has the screen. */
export function useReceiptDrawer(
  page: Pick<DrawerScreenDescriptor, 'routeName' | 'component'>,
  startAnother: () => void,
): () => void {
  const { openTab } = useNavigate();
  const drawer = useDrawer([
    { ...page, fullScreen: true, hideTitle: true, hideIcon: true, disableDefaultBottomPadding: true },
  ]);
  const wantsAnother = useRef(false);
  useEffect(() => {
    drawer.on(ANOTHER_PAYMENT, () => {
      wantsAnother.current = true;
    });
  }, [drawer]);

  // Seeing the review once more means that the receipt has gone: by its buttons, by a touch beside it or with the phone's
  // own way back. The payment is over then, and must not be sent again.
  const wasShown = useRef(false);
  const leave = useReferenceTo(() => (wantsAnother.current ? startAnother() : openTab('Feed')));
  useFocusEffect(
    useCallback(() => {
      if (wasShown.current) {
        leave.current();
      }
    }, [leave]),
  );
  return useCallback(() => {
    wasShown.current = true;
    drawer.open();
  }, [drawer]);
}
