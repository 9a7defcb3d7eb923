import { useNavigation } from '@react-navigation/native';
import { usePrefetch } from '@/library';
import type { SupportThread } from '@/store/slices/messaging';
import { useNavigate } from '../navigation/useNavigate';
import { API } from './api';
import { getNewestPage } from './messagingRequests';

/** Opens a conversation. Its newest messages are on their way by the time that its screen is drawn. */
export function useOpenThread(): (thread: SupportThread) => void {
  const { isFocused } = useNavigation();
  const { navigate } = useNavigate();
  const sendAhead = usePrefetch();
  return (thread) => {
    // After a second press, nobody would ask any more.
    if (isFocused()) {
      sendAhead(API.fetchMessages(getNewestPage(thread.id)));
    }
    navigate('Thread', { thread });
  };
}
