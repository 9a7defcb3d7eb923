/*
 * Tells a screen whether the wire templates can be shown, and fetches them together with their
 * recipients if the store lacks some. Both requests share one outcome and one reload function.
 */
import { useCallback, useEffect } from 'react';
import { useSelector } from 'react-redux';
import { type Outcome, useLastOutcome } from '@/hooks/useLastOutcome';
import { entities, modules } from '@/library';

const { selectAreFedwireTemplatesLoaded, useFetchTemplates } = entities.fedwireTemplates;

/** Fetches the wire templates and their recipients, unless all of them are in the store. */
export function useFetchTemplatesIfMissing(): { outcome: Outcome; reload(): void } {
  const { templates, templatesWithRecipients } = modules.wireTemplates.useData();
  const areKnown = useSelector(selectAreFedwireTemplatesLoaded);
  // With three templates of which two have recipients, the data is incomplete and both lists are
  // fetched.
  const isComplete = areKnown && templatesWithRecipients.length === templates.length;

  const templatesRequest = useFetchTemplates();
  const recipientsRequest = entities.wires.useFetchWireRecipients();
  const lastOutcome = useLastOutcome([templatesRequest, recipientsRequest]);
  const { send: fetchTemplates } = templatesRequest;
  const { send: fetchRecipients } = recipientsRequest;
  const reload = useCallback(() => {
    fetchTemplates();
    fetchRecipients();
  }, [fetchTemplates, fetchRecipients]);
  // If an answer leaves the data incomplete, isComplete stays false and the effect doesn't run
  // again, which prevents an endless loop of requests.
  useEffect(() => {
    if (!isComplete) {
      reload();
    }
  }, [isComplete, reload]);

  // Complete data counts as answered even during another fetch, so the cards don't give way to the
  // loading dots.
  if (isComplete) {
    return { outcome: 'answered', reload };
  }
  const isLoading = templatesRequest.loading || recipientsRequest.loading;
  return { outcome: isLoading ? 'awaited' : lastOutcome, reload };
}
