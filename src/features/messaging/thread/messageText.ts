interface MessageLink {
  address: string;
  label: string;
}

/**
 * Matches Markdown links: [label](URL). Both parts may contain pairs of brackets, and the URL may contain one unclosed
 * "(", as in "photo(1.jpg".
 */
const LINK = /\[((?:[^[\]\n]|\[[^[\]\n]*\])*)\]\((https?:\/\/(?:(?!\]\()[^()\n]|\([^()\n]*\))*(?:\([^()\n]*)?)\)/gi;

/**
 * Separates a message from its links. A link on a separate line is an attachment, and is removed from the text. Any
 * other link is replaced by its label.
 */
export function parseMessage(body: string): { words: string; links: MessageLink[] } {
  const links: MessageLink[] = [];
  const lines = body.split('\n').flatMap((line) => {
    const found = [...line.matchAll(LINK)].map(([whole, label = '', address = '']) => ({ whole, label, address }));
    links.push(...found.map(({ address, label }) => ({ address, label })));
    return found[0]?.whole === line.trim() ? [] : [line.replace(LINK, '$1')];
  });
  return { words: lines.join('\n').trim(), links };
}
