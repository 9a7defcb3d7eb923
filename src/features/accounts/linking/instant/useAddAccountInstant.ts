import { useEffect, useRef } from 'react';
import { logFirebaseEvent } from '@/analytics';
import { useIsUnmounted } from '@/hooks/navigation/useIsUnmounted';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { DrawerEvents, type DrawerScreenProps } from '@/ui/drawers';
import { useInstantLinking } from './useInstantLinking';

/** Time after which the drawer can be closed again, even if the other bank hasn't responded. */
const CONNECTING_MS = 20_000;

export function useAddAccountInstant({ close, emit, setDrawerOptions, route }: DrawerScreenProps) {
  const { throwToast } = useToasts();
  const { t } = useL10n();
  const { config } = route.params;
  const hasLeft = useIsUnmounted();
  const connecting = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(connecting.current), []);

  /** Selects the account and closes the drawer, unless the member has already closed it and selected another one. */
  const leave = (accountId?: string) => {
    if (hasLeft()) {
      return;
    }
    if (accountId) {
      emit(DrawerEvents.select, { selected: accountId });
    }
    close();
  };
  return useInstantLinking({
    onConnecting: () => {
      clearTimeout(connecting.current);
      setDrawerOptions({
        ...config,
        title: t('transfer-title-add-instant-progress', 'Adding in progress!'),
        hideIcon: true,
      });
      connecting.current = setTimeout(() => setDrawerOptions(config), CONNECTING_MS);
    },
    onLinked: ([account]) => {
      if (account) {
        throwToast({ kind: 'success', message: t('transfer-toast-success-add-instant', 'Account added') });
      } else {
        throwToast({
          kind: 'error',
          message: t(
            'transfer-toast-error-add-instant-none',
            'No eligible checking or savings accounts found at the linked institution. Please verify your accounts and try again.',
          ),
        });
      }
      // The store uses string ids, but the server may send numbers.
      leave(account && String(account.id));
      logFirebaseEvent('add_account', 'account added instantly');
    },
    onFailed: () => leave(),
  });
}
