import { buildConfiguration } from './buildConfiguration';

const FICTIONAL_SITE = /^https?:\/\/([\w.-]+\.example)(?:\/|(?=[?#])|$)/i;

/**
 * Where a page can be opened. Made-up institutions and partners have no sites, so while somebody develops, the practice bank
 * stands in for them.
 */
export function resolvePracticeUrl(url: string): string {
  return __DEV__
    ? url.replace(FICTIONAL_SITE, (_site, host) => new URL(`/partners/sites/${host}/`, buildConfiguration.API_URL).href)
    : url;
}
