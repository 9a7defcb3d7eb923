import { useNavigation } from '@react-navigation/native';
import { usePrefetch } from '@/library';
import type { SupportThread } from '@/store/slices/messaging';
import { useNavigate } from '../navigation/useNavigate';
import { API } from './api';
import { createNewestPageQuery } from './messagingRequests';

/** Returns a function that opens a thread and prefetches its newest messages. */
export function useOpenThread(): (thread: SupportThread) => void {
  const { isFocused } = useNavigation();
  const { navigate } = useNavigate();
  const sendAhead = usePrefetch();
  return (thread) => {
    // The second tap of a double tap doesn't prefetch, because no screen would use the response.
    if (isFocused()) {
      sendAhead(API.fetchMessages(createNewestPageQuery(thread.id)));
    }
    navigate('Thread', { thread });
  };
}
