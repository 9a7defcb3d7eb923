import { useL10n } from '@/l10n';
import { SubmitErrorToast } from '@/ui/forms';

/** For the form of a payment: tells that something is missing where no field says what. */
export function IncompleteToast() {
  const { t } = useL10n();
  const message = t(
    'transfer-toast-error-incomplete-information',
    'Please check that you’ve entered all the information to proceed.',
  );
  return <SubmitErrorToast config={{ kind: 'error', message }} />;
}
