import { openLink } from '@/platform/links';

/** Pages add this parameter to URLs that must open in the device's browser. */
export const EXTERNAL_LAUNCH_PARAM = 'velto_target_external=_execute';

/** Returns undefined for an invalid URL, and for a URL without an origin, such as about:blank. */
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

/** Ignores URLs that aren't http(s), because a third-party page must not start other apps on the device. */
export function openInBrowser(url: string): void {
  if (isWebUrl(url)) {
    openLink(url).catch(() => {});
  }
}
