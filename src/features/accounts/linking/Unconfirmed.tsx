import { useL10n } from '@/l10n';
import { NoRows } from '@/ui/lists/NoRows';
import { FormScreen } from '@/ui/screens/FormScreen';
import type { useConfirmedMember } from './useConfirmedMember';

/** Stands in the place of a form for linking accounts until the member has confirmed who they are. */
export function Unconfirmed(confirmation: ReturnType<typeof useConfirmedMember>) {
  const { t } = useL10n();
  return (
    <FormScreen>
      <NoRows
        {...confirmation}
        errorMessage={t('linked-accounts-error-confirmation', 'We cannot open this page. Please tap to try again.')}
      />
    </FormScreen>
  );
}
