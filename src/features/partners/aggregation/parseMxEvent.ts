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

/** If metadata is the first parameter, it extends to the end of the URL, because it may contain an unescaped "&". */
const METADATA = /^metadata=(.*)$|&metadata=([^&]*)/s;

/** Parses an event such as `connect/memberConnected?metadata={…}`. Returns undefined without valid metadata. */
export function parseMxEvent(address: string): { data: string } | undefined {
  const [path = ''] = address.split('?', 1);
  const [, whole, one] = METADATA.exec(address.slice(path.length + 1)) ?? [];
  const text = decode(whole ?? one);
  // Some pages encode the metadata twice. Always decoding twice would fail for bank names with a percent sign.
  const metadata = parseRecord(text) ?? parseRecord(decode(text));
  const type = decode(path);
  return metadata && type ? { data: JSON.stringify({ ...metadata, type, moneyDesktop: true }) } : undefined;
}
