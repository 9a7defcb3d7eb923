import { useL10n } from '@/l10n';
import { SubmitErrorToast } from '@/ui/forms';

/** Error toast that appears when the member submits a payment form with missing or invalid fields. */
export function IncompleteToast() {
  const { t } = useL10n();
  const message = t(
    'transfer-toast-error-incomplete-information',
    'Please check that you’ve entered all the information to proceed.',
  );
  return <SubmitErrorToast config={{ kind: 'error', message }} />;
}
