import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { entities } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';

/** Shown if the recipient or the account was removed on another device. The member has to select a new one. */
export function IncompletePaymentNotice() {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  const step = entities.recipients.useSelectedRecipient() ? 'ACHPaymentDetails' : 'ACHPaymentsHome';
  return (
    <FormScreen footer={<Button label={t('ach-details-continue', 'Continue')} onPress={() => navigate(step)} />}>
      <TextComponent p1 dark>
        {t(
          'transfer-toast-error-incomplete-information',
          'Please check that you’ve entered all the information to proceed.',
        )}
      </TextComponent>
    </FormScreen>
  );
}
