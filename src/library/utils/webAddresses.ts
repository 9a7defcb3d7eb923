/** Returns the part of a signed URL from "signed_urls/" on, or null for other URLs. */
export function getSignedUrl(address: unknown): string | null {
  return typeof address === 'string' ? (/signed_urls\/[^/]+\/[^/]+.*/.exec(address)?.[0] ?? null) : null;
}

export function appendQuerystringParam(address: string | URL, key: string, value: string): URL {
  const url = new URL(address);
  url.searchParams.set(key, value);
  return url;
}

/** Disables the browser's back button. Does nothing in the native application, which has no `history`. */
export function preventBrowserBack(): void {
  if (typeof history === 'undefined') {
    return;
  }
  const pushAgain = () => history.pushState(null, '', location.pathname);
  pushAgain();
  addEventListener('popstate', pushAgain);
}
