/** True for every value except undefined, null and an empty text. 0 is a value. */
export function hasValue<Value>(value: Value): value is NonNullable<Value> {
  return value !== undefined && value !== null && value !== '';
}
