import { useNavigation } from '@react-navigation/native';
import { useL10n } from '@/l10n';
import { type Action, useErrorToast, useRequestWithFeedback } from '@/library';

/** Opens Zelle, or shows an error message. `done` is called once in either case. */
export type LaunchZelle = (done?: () => void) => Promise<void>;

interface ZelleProvider<Credential> {
  createAction(): Action;
  /** Validates the bank's response. */
  read(reply: unknown): Credential;
  /** Opens the provider's SDK. Rejects if that fails. */
  open(credential: Credential): Promise<void>;
  requestError?: string;
}

/** Returns a function that fetches a credential from the bank and opens the provider's SDK with it. */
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
      // `messaging` has already shown an error message if the request failed.
      await send({ action: createAction(), messaging, onData: keepCredential }).catch(() => {});
      // Zelle doesn't open if the member has left the screen in the meantime.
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
