interface MessageLink {
  address: string;
  label: string;
}

/**
 * [its label](its address). Pairs of brackets may stand inside each, and the address may also hold a last "(" without its
 * ")", as in "photo(1.jpg". The "](" of the next link ends the search for it.
 */
const LINK = /\[((?:[^[\]\n]|\[[^[\]\n]*\])*)\]\((https?:\/\/(?:(?!\]\()[^()\n]|\([^()\n]*\))*(?:\([^()\n]*)?)\)/gi;

/**
 * What somebody wrote, apart from the links in it. The bank writes an attachment as a link on a line of its own, which leaves
 * the words; any other leaves its label there.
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
