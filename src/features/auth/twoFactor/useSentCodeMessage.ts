import { useL10n } from '@/l10n';

/** Gives the function that says where a code went: in the server's words, if it has any. */
export function useSentCodeMessage(): (serverWords: string | undefined) => string {
  const { t } = useL10n();
  return (serverWords) =>
    serverWords || t('sudo-description-code-sent', 'A verification code was just sent to your device.');
}
