import { useL10n } from '@/l10n';

/** Returns a function that describes where a code was sent, with a default text if the server sent none. */
export function useDescribeSentCode(): (serverWords: string | undefined) => string {
  const { t } = useL10n();
  return (serverWords) =>
    serverWords || t('sudo-description-code-sent', 'A verification code was just sent to your device.');
}
