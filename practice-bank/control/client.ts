import type { Disturbance } from './disturbances.ts';
import type { LoggedRequest } from './requestLog.ts';

/** Talks to a running bank's control address. */
export function connectToControl(bankUrl: string) {
  return {
    /** Makes the bank misbehave, at once and for as many requests as the disturbance says. */
    async disturb(disturbance: Disturbance): Promise<void> {
      const headers = { 'content-type': 'application/json' };
      await fetch(`${bankUrl}/control/disturbances`, { method: 'POST', headers, body: JSON.stringify(disturbance) });
    },
    /** The requests that reached the bank, in their order; those to one path when it is given. */
    async requests(path?: string): Promise<LoggedRequest[]> {
      const log = (await (await fetch(`${bankUrl}/control/requests`)).json()) as LoggedRequest[];
      return path === undefined ? log : log.filter((request) => request.path === path);
    },
  };
}
