import { createFetchTransport } from './fetchTransport';

/** Replacements for headers that browsers don't let scripts set. The practice bank accepts both names. */
const NAMES_IN_BROWSER: Record<string, string> = {
  Date: 'X-Practice-Date',
  'User-Agent': 'X-Practice-User-Agent',
};

export function renameHeadersForBrowser(headers: Record<string, string>): Record<string, string> {
  return Object.fromEntries(Object.entries(headers).map(([name, value]) => [NAMES_IN_BROWSER[name] ?? name, value]));
}

export const sendHttp = createFetchTransport(renameHeadersForBrowser);
