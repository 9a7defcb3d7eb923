import type { WebPageLoad } from '@/platform/WebPage.types';

/** The page ends by going to such an address, which is never loaded. */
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

/** What the page tells with "com.add-card.vaf://success?cardUuid=1". An address that can't be read tells of an error. */
export function extractEventAndData(url: string) {
  const rest = url.slice(PREFIX.length);
  // The page may have encoded the address as a whole, the signs that part it too.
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

/** Whether the view may go where the page wants to. */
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
  // The view waits for the answer to its question, and whatever follows from the event closes it.
  setTimeout(tell, 1);
  return false;
}
