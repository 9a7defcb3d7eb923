/*
 * Builds the acceptance request, whose reply isn't treated as JSON.
 */
import type { Action } from '@/library';

export const API = {
  acceptTerms: (): Action => ({ url: 'terms/', options: { method: 'POST', payload: {}, isJsonResponse: false } }),
};
