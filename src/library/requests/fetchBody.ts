import type { Action } from './action';
import type { Network } from './network';

export async function fetchBody(network: Network, { url, options = {} }: Action): Promise<unknown> {
  const reply = await network.fetchApi(url, options);
  return options.isJsonResponse === false ? undefined : reply.json();
}
