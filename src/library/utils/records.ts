export function filterKeys<Value>(record: Record<string, Value>, prefix: string): Record<string, Value> {
  return Object.fromEntries(Object.entries(record).filter(([key]) => key.startsWith(prefix)));
}

/** Copies through JSON, which removes undefined values and functions, and converts dates to strings. */
export function deepCopy<Value>(value: Value): Value {
  return value === undefined ? value : JSON.parse(JSON.stringify(value));
}

/** Values that aren't numbers count as 0. */
export function sumObjArrayField<Key extends string>(
  records: readonly { readonly [key in Key]?: unknown }[],
  field: Key,
): number {
  return records.reduce<number>((sum, record) => sum + (Number(record[field]) || 0), 0);
}

export function shardArrayByChunkSize<Item>(items: readonly Item[], size: number): Item[][] {
  return Array.from({ length: Math.ceil(items.length / size) }, (_, index) =>
    items.slice(index * size, (index + 1) * size),
  );
}

export function arrayContainsDuplicates(items: readonly unknown[]): boolean {
  return new Set(items).size < items.length;
}

/** Returns the value at a path such as "address.city". */
export function getInForm(values: unknown, path: string): unknown {
  return path
    .split('.')
    .reduce<unknown>((value, key) => (value instanceof Object ? Reflect.get(value, key) : undefined), values);
}
