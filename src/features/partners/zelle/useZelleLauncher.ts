import { useNavigation } from '@react-navigation/native';
import { useL10n } from '@/l10n';
import { type Action, useErrorToast, useRequestWithFeedback } from '@/library';

/** Opens Zelle. `done` is called once, whether that worked or not. The member has been told if it didn't. */
export type LaunchZelle = (done?: () => void) => Promise<void>;

interface ZelleProvider<Credential> {
  createAction(): Action;
  /** Checks what the bank has answered. */
  read(reply: unknown): Credential;
  /** Rejects when the provider's kit didn't open. */
  open(credential: Credential): Promise<void>;
  requestError?: string;
}

/** Asks the bank for what lets the member in, and hands it to the provider's kit. */
export function useZelleLauncher<Credential extends object>(provider: ZelleProvider<Credential>): LaunchZelle {
  const { t } = useL10n();
  const launchError = t('zelle-toast-error-launch', 'Zelle encountered an error.');
  const { createAction, read, open, requestError = launchError } = provider;
  const { send } = useRequestWithFeedback();
  const failure = useErrorToast();
  const { isFocused } = useNavigation();

  return async (done) => {
    let credential: Credential | undefined;
    const keepCredential = (reply: unknown) => {
      credential = read(reply);
    };
    const messaging = { toast: { error: requestError } };
    try {
      // It also rejects when an error handler has had to send the request again, and that has worked.
      await send({ action: createAction(), messaging, onData: keepCredential }).catch(() => {});
      // Whoever has gone on meanwhile isn't called away from there.
      if (credential && isFocused()) {
        await open(credential);
        failure.takeBack();
      }
    } catch {
      failure.tell(launchError);
    } finally {
      done?.();
    }
  };
}
