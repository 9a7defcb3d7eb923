/*
 * Describes the request for the onboarding prompts without sending it.
 */
import type { Action } from '../../requests/action';

export const API = {
  getOnboardingPrompts: (): Action => ({ url: 'prompts/onboarding/' }),
};
