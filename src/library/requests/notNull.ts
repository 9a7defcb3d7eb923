/** Drops the empty places from the results of requests of which some failed. */
export function notNull<Value>(value: Value): value is NonNullable<Value> {
  return Boolean(value);
}
