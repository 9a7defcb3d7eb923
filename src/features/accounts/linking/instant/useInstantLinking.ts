import { useRef } from 'react';
import { useL10n } from '@/l10n';
import { type AccountRecord, useErrorToast, useVerifyAccountsAdded } from '@/library';
import { openLink } from '@/platform/links';
import { parseWidgetEvent } from './widgetEvents';

interface LinkingCallbacks {
  onConnecting?(): void;
  /** Is given the accounts that the bank has taken up, which may be none. */
  onLinked(accounts: AccountRecord[]): void;
  /** The member has been told. */
  onFailed?(): void;
}

/** The address comes from a page of somebody else, which must not start whatever is installed here. */
async function openBankWebsite(url: string): Promise<void> {
  if (!/^https?:\/\//i.test(url)) {
    throw new Error('Not a web address');
  }
  await openLink(url);
}

/** Follows the partner's page, and has the bank take up the accounts that were found there. */
export function useInstantLinking({ onConnecting, onLinked, onFailed }: LinkingCallbacks) {
  const failure = useErrorToast();
  const { t } = useL10n();
  const { send, loading } = useVerifyAccountsAdded();
  // Changes at once: the page may report one connection several times in a row.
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
