import { useSelector } from 'react-redux';
import { useIsRouteAvailable } from '@/hooks/navigation/RouteAvailability';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import type { RootState } from '@/store/reducers';
import { selectors as messagingSelectors } from '@/store/slices/messaging';
import { selectMessageCenter } from '@/store/slices/support';

export function useHeader() {
  const { navigate } = useNavigate();
  const isRouteAvailable = useIsRouteAvailable();
  const isOffered = useSelector((state: RootState) => selectMessageCenter(state) !== undefined);
  return {
    hasMessageCenter: isOffered && isRouteAvailable('Support'),
    hasUnreadThreads: useSelector(messagingSelectors.selectHasUnreadThreads),
    goToMessages: () => navigate('Support'),
    onPressKitchenSink: () => navigate('KitchenSink'),
  };
}
