import type { Action } from '../../requests/action';
import { transformACHFormFieldsToApiFields, transformWireFormFieldsToApiFields } from './formFields';
import type { ACHDestinationValues, RecipientProfileValues, WireDestinationValues } from './forms';

const LIST = 'recipients/';

/** Creates a record, or updates it if it has an id. The cached list of recipients is outdated afterwards. */
const save = (path: string, id: string | undefined, payload: object): Action => ({
  url: id ? `${path}${encodeURIComponent(id)}/` : path,
  options: { method: id ? 'PUT' : 'POST', payload },
  listedAt: LIST,
});

export const API = {
  fetchRecipients: (): Action => ({ url: LIST, options: { method: 'GET' } }),
  /** Bypasses the request cache. */
  readRecipients: (): Action => ({ url: LIST, options: { method: 'GET', disableCaching: true } }),
  deleteRecipient: (id: string): Action => ({
    url: `${LIST}${encodeURIComponent(id)}/`,
    options: { method: 'DELETE', isJsonResponse: false },
  }),
  createOrUpdateRecipientProfile: (id: string | undefined, { name, nickname, type }: RecipientProfileValues): Action =>
    save(LIST, id, { name, nickname, type }),
  /** Each recipient has only one ACH destination, so a POST replaces an existing one. */
  createOrUpdateACHDestination: (recipientId: string, values: ACHDestinationValues): Action =>
    save('ach_details/', undefined, transformACHFormFieldsToApiFields(values, recipientId)),
  createOrUpdateWireDestination: (recipientId: string, id: string | undefined, values: WireDestinationValues): Action =>
    save('fedwire_destinations/', id, transformWireFormFieldsToApiFields(values, recipientId)),
};
