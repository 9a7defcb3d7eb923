import type { Disturbance } from './disturbances.ts';
import type { LoggedRequest } from './requestLog.ts';

/** Talks to a running bank's control address. */
export function connectToControl(bankUrl: string) {
  const read = async (name: string) => (await fetch(`${bankUrl}/control/${name}`)).json();
  return {
    /** Makes the bank misbehave, at once and for as many requests as the disturbance says. */
    async disturb(disturbance: Disturbance): Promise<void> {
      const headers = { 'content-type': 'application/json' };
      await fetch(`${bankUrl}/control/disturbances`, { method: 'POST', headers, body: JSON.stringify(disturbance) });
    },
    /** The requests that reached the bank, in their order; those to one path when it is given. */
    async requests(path?: string): Promise<LoggedRequest[]> {
      const log: LoggedRequest[] = await read('requests');
      return path === undefined ? log : log.filter((request) => request.path === path);
    },
    /** What went wrong without an answer telling it: unknown addresses, faults of the bank, disturbances in vain. */
    complaints: (): Promise<string[]> => read('complaints'),
  };
}
