import isEqual from 'fast-deep-equal';

/** What is empty may be left out or null as well, a list may come in another order, and a text without the blanks around it. */
function normalize(value: unknown): unknown {
  if (Array.isArray(value)) {
    return value.length > 0 ? [...value].sort() : undefined;
  }
  return typeof value === 'string' ? value.trim() || undefined : (value ?? undefined);
}

/** Whether the server's record is as a write would have made it. */
export function matchesSentValues(record: object, sent: object): boolean {
  return Object.entries(sent).every(([name, value]) => isEqual(normalize(Reflect.get(record, name)), normalize(value)));
}
