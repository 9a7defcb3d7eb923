import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useReferenceTo } from '@/library';
import { useDrawer } from '@/ui/drawers';
import { TransferScreenNames } from '../../shared/TransferScreenNames';
import { useTransfersNavigation } from '../../shared/useTransfersNavigation';
import { ANOTHER_TRANSFER, TransferReceipt } from './TransferReceipt';

/** Gives the function that shows the receipt. */
export function useTransferReceiptDrawer(): () => void {
  const { openTab } = useNavigate();
  const { openMenu } = useTransfersNavigation();
  const drawer = useDrawer([
    {
      routeName: TransferScreenNames.transferFundsReceipt,
      component: TransferReceipt,
      fullScreen: true,
      hideTitle: true,
      hideIcon: true,
      disableDefaultBottomPadding: true,
    },
  ]);
  const wantsAnother = useRef(false);
  useEffect(() => {
    drawer.on(ANOTHER_TRANSFER, () => {
      wantsAnother.current = true;
    });
  }, [drawer]);

  // Seeing the review once more means that the receipt has gone: by its buttons, by a touch beside it or with the phone's
  // own way back. The transfer is over then, and must not be sent again.
  const wasShown = useRef(false);
  const leave = useReferenceTo(() => (wantsAnother.current ? openMenu() : openTab('Feed')));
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
