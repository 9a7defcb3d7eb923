import { buildConfiguration } from './buildConfiguration';

const FICTIONAL_SITE = /^https?:\/\/([\w.-]+\.example)(?:\/|(?=[?#])|$)/i;

/**
 * Returns the URL for loading a page. In development, the practice bank server hosts the websites of fictional
 * companies.
 */
export function toPracticeBankUrl(url: string): string {
  return __DEV__
    ? url.replace(FICTIONAL_SITE, (_site, host) => new URL(`/partners/sites/${host}/`, buildConfiguration.API_URL).href)
    : url;
}
