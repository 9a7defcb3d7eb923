/** Type guard for `filter`, which removes the null results of failed requests. */
export function notNull<Value>(value: Value): value is NonNullable<Value> {
  return Boolean(value);
}
