/** The part of an address that the server's signed files are asked for with. */
export function getSignedUrl(address: unknown): string | null {
  return typeof address === 'string' ? (/signed_urls\/[^/]+\/[^/]+.*/.exec(address)?.[0] ?? null) : null;
}

export function appendQuerystringParam(address: string | URL, key: string, value: string): URL {
  const url = new URL(address);
  url.searchParams.set(key, value);
  return url;
}

/** Keeps a browser on the page. Phones have no such history. */
export function preventBrowserBack(): void {
  if (typeof history === 'undefined') {
    return;
  }
  const pushAgain = () => history.pushState(null, '', location.pathname);
  pushAgain();
  addEventListener('popstate', pushAgain);
}
