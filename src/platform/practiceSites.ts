import { buildConfiguration } from './buildConfiguration';

const MADE_UP_SITE = /^https?:\/\/([\w.-]+\.example)(?:\/|(?=[?#])|$)/i;

/**
 * Where a page can be opened. Made-up institutions and partners have no sites, so while somebody develops, the practice bank
 * stands in for them.
 */
export function findPage(url: string): string {
  return __DEV__
    ? url.replace(MADE_UP_SITE, (_site, host) => new URL(`/partners/sites/${host}/`, buildConfiguration.API_URL).href)
    : url;
}
