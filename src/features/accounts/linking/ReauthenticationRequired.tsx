/*
 * Shows the state of a re-authentication in the place of a form, by passing the whole result of
 * `useRequireReauthentication` on to a list placeholder together with an error message for a
 * failed attempt.
 */
import { useL10n } from '@/l10n';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { FormScreen } from '@/ui/screens/FormScreen';
import type { useRequireReauthentication } from './useRequireReauthentication';

/** Placeholder for a form that links accounts, until the member has re-authenticated. */
export function ReauthenticationRequired(confirmation: ReturnType<typeof useRequireReauthentication>) {
  const { t } = useL10n();
  return (
    <FormScreen>
      <ListPlaceholder
        {...confirmation}
        errorMessage={t('linked-accounts-error-confirmation', 'We cannot open this page. Please tap to try again.')}
      />
    </FormScreen>
  );
}
