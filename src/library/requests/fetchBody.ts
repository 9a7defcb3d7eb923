import type { Action } from './action';
import type { Network } from './network';

export async function fetchBody(network: Network, { url, options = {} }: Action): Promise<unknown> {
  const reply = await network.fetchApi(url, options);
  if (options.isJsonResponse === false) {
    return undefined;
  }
  // A bank that has done as asked may have nothing to add.
  return reply.status === 204 ? {} : reply.json();
}
