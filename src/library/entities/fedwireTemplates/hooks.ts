import { useSelector } from 'react-redux';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { API } from './api';
import { actions, type FedwireTemplateRecord, type reducers } from './slice';

interface StateWithTemplates {
  fedwireTemplates: ReturnType<typeof reducers.fedwireTemplates>;
}

export function useFetchTemplates() {
  const { send, loading, status } = useStoredRequest({
    action: API.fetchTemplates,
    store: ({ results }: { results: FedwireTemplateRecord[] }) => actions.upsertAll(results),
  });
  const hasData = useSelector((state: StateWithTemplates) => Object.keys(state.fedwireTemplates.byId).length > 0);
  return useObjectMemo({ send, loading, error: status === 'error', hasData });
}
