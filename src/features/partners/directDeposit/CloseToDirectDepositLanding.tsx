import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { Icon } from '@/ui/icon/Icon';

const HIT_SLOP = { top: 12, bottom: 12, left: 12, right: 12 };

/** Leaves the form from any of its screens. What has been filled in stays until the first screen is left too. */
export function CloseToDirectDepositLanding() {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  return (
    <Icon
      icon="x"
      size={20}
      accessible
      accessibilityLabel={t('direct-deposit-button-back', 'Back to direct deposit')}
      hitslop={HIT_SLOP}
      testID="close-button"
      onPress={() => navigate('DirectDeposit')}
    />
  );
}
