/** Zero is a value; an empty text is none. */
export function hasValue<Value>(value: Value): value is NonNullable<Value> {
  return value !== undefined && value !== null && value !== '';
}
