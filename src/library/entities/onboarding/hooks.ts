import { useSelector } from 'react-redux';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useAppDispatch } from '../../requests/useAppDispatch';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { API } from './api';
import { selectOnboardingData } from './selectors';
import { actions, type OnboardingReply } from './slice';

/**
 * Returns the onboarding prompts for a platform. They are removed if the request fails, because they may be outdated.
 */
export function useOnboardingContainer(platform: string) {
  const dispatch = useAppDispatch();
  const { title, description, prompts } = useSelector(selectOnboardingData);
  const { send: fetchOnboardingPrompts, loading } = useStoredRequest({
    action: API.getOnboardingPrompts,
    store: (reply: OnboardingReply) => actions.upsert({ ...reply, platform }),
    onError: () => dispatch(actions.clearAll()),
  });
  return useObjectMemo({ title, description, prompts, fetchOnboardingPrompts, loading });
}
