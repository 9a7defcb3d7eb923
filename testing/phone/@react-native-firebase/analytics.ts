/*
 * Records each analytics call in the phone memory as its kind followed by the arguments after the
 * service, so `logEvent(service, 'open')` adds `['event', 'open']`.
 */
import { getPhoneMemory } from '../../phoneMemory';

const report =
  (name: string) =>
  async (_service: object, ...values: unknown[]) => {
    getPhoneMemory().analytics.push([name, ...values]);
  };

export const getAnalytics = () => ({});
export const logEvent = report('event');
export const logScreenView = report('screen');
export const setUserId = report('user');
export const setUserProperties = report('properties');
