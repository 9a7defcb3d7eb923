import type { Action } from '../../requests/action';
import type { InstitutionRecord } from './institution';

/** Before sign-in, only the public record is available. The private one has more fields. */
export type InstitutionMode = 'private' | 'public';

export interface InstitutionReply {
  institution: InstitutionRecord;
}

export const API = {
  fetch: (mode: InstitutionMode): Action => ({
    url: 'institution',
    options: { method: 'GET', disableAuth: mode === 'public' },
  }),
};
