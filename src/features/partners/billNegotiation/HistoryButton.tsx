import { useNavigate } from '@/hooks/navigation/useNavigate';
import { HeaderIcon } from '@/ui/drawers/frame/HeaderIcon';

/** Leads to the bills that were handed over before. */
export function HistoryButton() {
  const { navigate } = useNavigate();
  return <HeaderIcon iconName="clock" label="History" onPress={() => navigate('BillsharkStatus')} />;
}
