import { useRef } from 'react';
import { useL10n } from '@/l10n';
import { type AccountRecord, useErrorToast, useVerifyAccountsAdded } from '@/library';
import { openLink } from '@/platform/links';
import { parseWidgetEvent } from './widgetEvents';

interface LinkingCallbacks {
  onConnecting?(): void;
  /** `accounts` is empty if the bank found none that can be linked. */
  onLinked(accounts: AccountRecord[]): void;
  /** Called after an error. The hook itself shows the error toast. */
  onFailed?(): void;
}

/** Opens web URLs only, because a partner's page must not start other apps. */
async function openBankWebsite(url: string): Promise<void> {
  if (!/^https?:\/\//i.test(url)) {
    throw new Error('Not a web address');
  }
  await openLink(url);
}

/** Links the accounts that the member connects in the partner's widget. */
export function useInstantLinking({ onConnecting, onLinked, onFailed }: LinkingCallbacks) {
  const failure = useErrorToast();
  const { t } = useL10n();
  const { send, loading } = useVerifyAccountsAdded();
  // A ref, because the widget may report one connection several times before the next render.
  const isVerifying = useRef(false);

  const error = t('linked-accounts-toast-error-instant', 'Something went wrong while adding your account.');
  const verify = () => {
    if (isVerifying.current) {
      return;
    }
    isVerifying.current = true;
    send({
      messaging: { toast: { error } },
      onSuccess: (reply) => {
        failure.takeBack();
        onLinked('accounts' in reply ? reply.accounts : [reply.account]);
      },
      onError: () => onFailed?.(),
      onFinally: () => {
        isVerifying.current = false;
      },
    });
  };
  const onMxEvent = ({ data }: { data: string }) => {
    const { isConnecting, isConnected, signInUrl } = parseWidgetEvent(data);
    if (isConnecting) {
      onConnecting?.();
    }
    if (signInUrl) {
      openBankWebsite(signInUrl).then(failure.takeBack, () => {
        failure.tell(error);
        onFailed?.();
      });
    }
    if (isConnected) {
      verify();
    }
  };
  return { onMxEvent, loading };
}
