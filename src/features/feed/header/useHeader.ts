/*
 * Gives the feed header two flags from the store and two actions that navigate. The message center
 * counts as present for any selected value except undefined, and messages open on the "Support"
 * route.
 */
import { useSelector } from 'react-redux';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import type { RootState } from '@/store/reducers';
import { selectors as messagingSelectors } from '@/store/slices/messaging';
import { selectMessageCenter } from '@/store/slices/support';

export function useHeader() {
  const { navigate } = useNavigate();
  return {
    hasMessageCenter: useSelector((state: RootState) => selectMessageCenter(state) !== undefined),
    hasUnreadThreads: useSelector(messagingSelectors.selectHasUnreadThreads),
    goToMessages: () => navigate('Support'),
    onPressKitchenSink: () => navigate('KitchenSink'),
  };
}
