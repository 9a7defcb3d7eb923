/*
 * Fetches and deletes wire templates and reads them from the store. Each request hook pairs an
 * action of the API with a slice action that updates the store, and the selector hooks then pass
 * the change on to components. The deletion also reuses the fetch definition for cases of doubt.
 */
import { useSelector } from 'react-redux';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useLibrary } from '../../provider/useLibrary';
import { getServerErrorText } from '../../requests/errorBodies';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { API } from './api';
import { type StateWithTemplates, selectFedwireTemplates, selectOneFedwireTemplate } from './selectors';
import { actions, type FedwireTemplateRecord } from './slice';

/** Fetches all templates and replaces the stored ones. */
export const TEMPLATES = {
  action: API.fetchTemplates,
  // The reply wraps the list in `results`. Even an empty list marks the templates as loaded.
  store: ({ results }: { results: FedwireTemplateRecord[] }) => actions.upsertAll(results),
};

export function useFetchTemplates() {
  const { send, loading, status } = useStoredRequest(TEMPLATES);
  // Counts stored templates, whichever component loaded them. It stays false after a successful
  // fetch of an empty list.
  const hasData = useSelector((state: StateWithTemplates) => Object.keys(state.fedwireTemplates.byId).length > 0);
  return useObjectMemo({ send, loading, status, error: status === 'error', hasData });
}

export function useDeleteTemplateRequest() {
  const translations = useLibrary('translations');
  const { sendAsync: deleteTemplate, loading } = useStoredRequest({
    action: API.deleteTemplate,
    // The reply is ignored, and the id comes from the arguments of deleteTemplate. In the fetched
    // list, the deletion shows as no template having that id, which also holds for an empty list.
    store: (_reply, [id]) => actions.deleteOne(id),
    whenInDoubt: { ...TEMPLATES, findReply: (templates, [id]) => templates.every((template) => template.id !== id) },
    messaging: {
      toast: {
        success: translations.getString('wire-template-delete-success', null, 'Template deleted.'),
        error: (error) => getServerErrorText(error),
      },
    },
  });
  return useObjectMemo({ deleteTemplate, loading });
}

export const useFedwireTemplates = () => useSelector(selectFedwireTemplates);

export function useOneFedwireTemplate(id?: string): FedwireTemplateRecord | undefined {
  return useSelector((state: StateWithTemplates) => selectOneFedwireTemplate(state, id));
}
