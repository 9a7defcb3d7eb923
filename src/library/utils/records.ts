/** The entries whose key begins with the prefix. */
export function filterKeys<Value>(record: Record<string, Value>, prefix: string): Record<string, Value> {
  return Object.fromEntries(Object.entries(record).filter(([key]) => key.startsWith(prefix)));
}

/** A copy made through JSON: missing values and functions are dropped, dates become texts. */
export function deepCopy<Value>(value: Value): Value {
  return value === undefined ? value : JSON.parse(JSON.stringify(value));
}

/** What isn't a number counts as nothing. */
export function sumObjArrayField<Key extends string>(
  records: readonly { readonly [key in Key]?: unknown }[],
  field: Key,
): number {
  return records.reduce<number>((sum, record) => sum + (Number(record[field]) || 0), 0);
}

/** Cuts the list into pieces of the size; the last may be shorter. */
export function shardArrayByChunkSize<Item>(items: readonly Item[], size: number): Item[][] {
  return Array.from({ length: Math.ceil(items.length / size) }, (_, index) =>
    items.slice(index * size, (index + 1) * size),
  );
}

export function arrayContainsDuplicates(items: readonly unknown[]): boolean {
  return new Set(items).size < items.length;
}

/** Reads what stands at a path such as "address.city" in a form's values. */
export function getInForm(values: unknown, path: string): unknown {
  return path
    .split('.')
    .reduce<unknown>((value, key) => (value instanceof Object ? Reflect.get(value, key) : undefined), values);
}
