import type { WebPageLoad } from '@/platform/WebPage.types';

/** The page reports its result by navigating to a URL with this prefix. The URL is never loaded. */
const PREFIX = 'com.add-card.vaf://';

export const NOT_ADDED = 'Unable to add a card at this time';

export interface CardListeners {
  onSuccess(cardId: string): void;
  onError(message: string): void;
}

function splitOnce(text: string, separator: string): [string, string] {
  const [before = '', ...after] = text.split(separator);
  return [before, after.join(separator)];
}

/** Parses a result URL such as "com.add-card.vaf://success?cardUuid=1". Returns an error event for an invalid URL. */
export function extractEventAndData(url: string) {
  const rest = url.slice(PREFIX.length);
  // The page may have encoded the whole URL, including its separators.
  const isWhole = !rest.includes('?');
  try {
    const [event, query] = splitOnce(isWhole ? decodeURIComponent(rest) : rest, '?');
    const fields = query.split('&').map((field) => splitOnce(field, '='));
    const read = (name: string) => {
      const value = fields.find(([known]) => known === name)?.[1] ?? '';
      return isWhole ? value : decodeURIComponent(value);
    };
    return { event, data: { message: read('message'), cardUuid: read('cardUuid') } };
  } catch {
    return { event: 'error', data: { message: '', cardUuid: '' } };
  }
}

/** True if the web view may load the URL. A result URL isn't loaded, but reported to the listeners. */
export function shouldStartLoadWithRequestHandler(
  { onSuccess, onError }: CardListeners,
  { url }: Pick<WebPageLoad, 'url'>,
): boolean {
  if (!url.startsWith(PREFIX)) {
    return true;
  }
  const { event, data } = extractEventAndData(url);
  const tell = () => {
    if (event === 'success' && data.cardUuid) {
      onSuccess(data.cardUuid);
    } else if (event === 'success' || event === 'error') {
      onError(data.message || NOT_ADDED);
    }
  };
  // Deferred until this callback has returned, because the listeners unmount the web view.
  setTimeout(tell, 1);
  return false;
}
