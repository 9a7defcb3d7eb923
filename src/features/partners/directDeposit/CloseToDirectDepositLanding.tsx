import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { Icon } from '@/ui/icon/Icon';

const HIT_SLOP = { top: 12, bottom: 12, left: 12, right: 12 };

/** Button that returns to the landing screen. The entered values are kept until that screen unmounts. */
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
