import { Screen } from '@/features/transfers';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { WireSourceForm } from './WireSourceForm';

/** The first step of a wire transfer whose recipient is entered on the next screen. */
export function WireSourceLegacyScreen() {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  return (
    <Screen title={t('wire-title-amount', 'How much would you like to send?')}>
      <WireSourceForm isSaveWireRecipientsEnabled={false} onSubmit={(wire) => navigate('WireRecipient', wire)} />
    </Screen>
  );
}
