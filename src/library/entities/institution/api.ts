import type { Action } from '../../requests/action';
import type { InstitutionRecord } from './institution';

/** The public record serves before sign-in and the private one, which tells more, after it. */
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
