import type { Action } from '../../requests/action';
import { transformACHFormFieldsToApiFields, transformWireFormFieldsToApiFields } from './formFields';
import type { ACHDestinationValues, RecipientProfileValues, WireDestinationValues } from './forms';

const LIST = 'recipients/';

/** A record that the server has is changed; one without an id is new. The recipients are told with all their records. */
const save = (path: string, id: string | undefined, payload: object): Action => ({
  url: id ? `${path}${encodeURIComponent(id)}/` : path,
  options: { method: id ? 'PUT' : 'POST', payload },
  listedAt: LIST,
});

export const API = {
  fetchRecipients: (): Action => ({ url: LIST, options: { method: 'GET' } }),
  /** Not what was heard a moment ago. */
  readRecipients: (): Action => ({ url: LIST, options: { method: 'GET', disableCaching: true } }),
  deleteRecipient: (id: string): Action => ({
    url: `${LIST}${encodeURIComponent(id)}/`,
    options: { method: 'DELETE', isJsonResponse: false },
  }),
  createOrUpdateRecipientProfile: (id: string | undefined, { name, nickname, type }: RecipientProfileValues): Action =>
    save(LIST, id, { name, nickname, type }),
  /** The server keeps one set of these for each recipient, and so changes it at the address for new ones. */
  createOrUpdateACHDestination: (recipientId: string, values: ACHDestinationValues): Action =>
    save('ach_details/', undefined, transformACHFormFieldsToApiFields(values, recipientId)),
  createOrUpdateWireDestination: (recipientId: string, id: string | undefined, values: WireDestinationValues): Action =>
    save('fedwire_destinations/', id, transformWireFormFieldsToApiFields(values, recipientId)),
};
