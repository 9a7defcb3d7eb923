import { openLink } from '@/platform/links';

/** A page asks with it, anywhere in an address, that the address be opened in the device's browser. */
export const EXTERNAL_LAUNCH_PARAM = 'velto_target_external=_execute';

/** Nothing for what isn't an address, and for what belongs to no site. */
function parseOrigin(url: string): string | undefined {
  try {
    const { origin } = new URL(url);
    return origin === 'null' ? undefined : origin;
  } catch {
    return undefined;
  }
}

export function doUrlsHaveSameOrigin(url: string, otherUrl: string): boolean {
  const origin = parseOrigin(url);
  return origin !== undefined && origin === parseOrigin(otherUrl);
}

export function isWebUrl(url: string): boolean {
  return /^https?:\/\//i.test(url);
}

/** The address comes from a page of somebody else, which must not start whatever is installed here. */
export function openInBrowser(url: string): void {
  if (isWebUrl(url)) {
    openLink(url).catch(() => {});
  }
}
