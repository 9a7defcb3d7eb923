import { openLink } from './links';
import type { WebPageLoad } from './WebPage.types';

const PAGE = /^(https?|about|blob|data):/i;
const OUTSIDE = /^(https?|tel|sms|mailto):/i;
const CONTACT = /^(tel|sms|mailto):/i;

/** Whether a view can show what a page asks for. A page starts no other application, except to call or write to somebody. */
export function shouldLoadUrl({ url, isTopFrame = true }: WebPageLoad): boolean {
  if (isTopFrame && CONTACT.test(url)) {
    openLink(url).catch(() => {});
  }
  return PAGE.test(url);
}

/** Shows outside of the application what a page wants in a new window, which starts no other application either. */
export function openWindow(url: string): void {
  if (OUTSIDE.test(url)) {
    openLink(url).catch(() => {});
  }
}
