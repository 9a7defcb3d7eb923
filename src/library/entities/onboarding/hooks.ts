import { useSelector } from 'react-redux';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useAppDispatch } from '../../requests/useAppDispatch';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { API } from './api';
import { selectOnboardingData } from './selectors';
import { actions, type OnboardingReply } from './slice';

/** The first steps that are meant for a platform. What can't be fetched is forgotten, so that nothing outdated is offered. */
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
