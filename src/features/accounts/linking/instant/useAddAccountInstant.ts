import { useEffect, useRef } from 'react';
import { logFirebaseEvent } from '@/analytics';
import { useToasts } from '@/hooks/useToasts';
import { DrawerEvents, type DrawerScreenProps } from '@/ui/drawers';
import { useLinkInstantly } from './useLinkInstantly';

/** After this time the member may close the drawer again, whatever the other bank does. */
const CONNECTING_MS = 20_000;

export function useAddAccountInstant({ close, emit, setDrawerOptions, route }: DrawerScreenProps) {
  const { throwToast } = useToasts();
  const { config } = route.params;
  const connecting = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(connecting.current), []);

  return useLinkInstantly({
    onConnecting: () => {
      clearTimeout(connecting.current);
      setDrawerOptions({ ...config, title: 'Adding in progress!', hideIcon: true });
      connecting.current = setTimeout(() => setDrawerOptions(config), CONNECTING_MS);
    },
    onLinked: ([account]) => {
      if (account) {
        emit(DrawerEvents.select, { selected: account.id });
        throwToast({ kind: 'success', message: 'Account added' });
      } else {
        throwToast({
          kind: 'error',
          message:
            'No eligible checking or savings accounts found at the linked institution. Please verify your accounts and try again.',
        });
      }
      close();
      logFirebaseEvent('add_account', 'account added instantly');
    },
    onFailed: close,
  });
}
