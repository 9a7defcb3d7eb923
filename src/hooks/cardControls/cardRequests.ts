import { type Action, useStoredRequest } from '@/library';
import { actions, type CardRecord } from '@/store/slices/cardControls';

/** An older version answers with records of another shape. */
const VERSION = { 'API-Version': '0017' };

const API = {
  list: (): Action => ({ url: 'cards/', options: { customHeaders: VERSION } }),
};

/** Loads the member's cards. A caller's own `onData` takes the place of storing them. */
export function useRequestCards() {
  return useStoredRequest({
    action: API.list,
    store: ({ results }: { results: CardRecord[] }) => actions.receive(results),
    isReplaceable: true,
  });
}
