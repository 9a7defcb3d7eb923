import { openLink } from './links';
import type { WebPageLoad } from './WebPage.types';

const PAGE = /^(https?|about|blob|data):/i;
const OUTSIDE = /^(https?|tel|sms|mailto):/i;
const CONTACT = /^(tel|sms|mailto):/i;

/** True for web pages. `tel:`, `sms:` and `mailto:` links open outside the web view, and other schemes are blocked. */
export function shouldLoadUrl({ url, isTopFrame = true }: WebPageLoad): boolean {
  if (isTopFrame && CONTACT.test(url)) {
    openLink(url).catch(() => {});
  }
  return PAGE.test(url);
}

/** Opens the URL of a new window outside the application, unless its scheme could launch another application. */
export function openWindow(url: string): void {
  if (OUTSIDE.test(url)) {
    openLink(url).catch(() => {});
  }
}
