function decode(text = ''): string | undefined {
  try {
    return decodeURIComponent(text);
  } catch {
    return undefined;
  }
}

function parseRecord(text = ''): object | undefined {
  try {
    const value: unknown = JSON.parse(text);
    return typeof value === 'object' && value !== null && !Array.isArray(value) ? value : undefined;
  } catch {
    return undefined;
  }
}

/** All that follows when it comes first, because it may hold a bare "&". */
const METADATA = /^metadata=(.*)$|&metadata=([^&]*)/s;

/**
 * Turns what follows the scheme of the address into an event: `connect/memberConnected?metadata={…}`. Nothing for an
 * address without readable metadata.
 */
export function parseMxEvent(address: string): { data: string } | undefined {
  const [path = ''] = address.split('?', 1);
  const [, whole, one] = METADATA.exec(address.slice(path.length + 1)) ?? [];
  const text = decode(whole ?? one);
  // Some pages encode twice. To decode always twice would break on a bank's name with a percent sign.
  const metadata = parseRecord(text) ?? parseRecord(decode(text));
  const type = decode(path);
  return metadata && type ? { data: JSON.stringify({ ...metadata, type, moneyDesktop: true }) } : undefined;
}
