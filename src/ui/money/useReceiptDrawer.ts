import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useReferenceTo } from '@/library';
import { type DrawerScreenDescriptor, useDrawer } from '@/ui/drawers';

/** Event for starting another payment, instead of returning to the feed. */
export const ANOTHER_PAYMENT = 'anotherPayment';

/** Returns a function that opens the receipt drawer. Closing the receipt opens the feed or starts another payment. */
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

  // The review is only focused again after the receipt has closed, by a button, a tap on the scrim or the system's back
  // action. The member then has to leave the review, because its payment must not be sent again.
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
