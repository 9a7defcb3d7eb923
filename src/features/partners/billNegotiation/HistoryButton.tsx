/*
 * Header button that opens the list of submitted bills, so that the history can be reached from
 * the wizard.
 */
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { HeaderIcon } from '@/ui/drawers/frame/HeaderIcon';

export function HistoryButton() {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  return (
    <HeaderIcon
      iconName="clock"
      label={t('billshark-button-history', 'History')}
      onPress={() => navigate('BillsharkStatus')}
    />
  );
}
