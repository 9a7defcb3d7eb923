import isEqual from 'fast-deep-equal';

/** Converts values to a comparable form. Servers may omit empty values, reorder lists and trim text. */
function normalize(value: unknown): unknown {
  if (Array.isArray(value)) {
    return value.length > 0 ? [...value].sort() : undefined;
  }
  return typeof value === 'string' ? value.trim() || undefined : (value ?? undefined);
}

/** True if the server's record contains all values that a write has sent. */
export function matchesSentValues(record: object, sent: object): boolean {
  return Object.entries(sent).every(([name, value]) => isEqual(normalize(Reflect.get(record, name)), normalize(value)));
}
