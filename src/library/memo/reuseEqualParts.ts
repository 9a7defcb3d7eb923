import { isDraft, original } from '@reduxjs/toolkit';

/** False for arrays and class instances, such as a Date. */
export function isPlainRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;
}

/** A different order of the keys counts as a change, because lists are rendered in the order of the keys. */
function reuseEqualMembers(kept: Record<string, unknown>, arrived: Record<string, unknown>): Record<string, unknown> {
  const keptNames = Object.keys(kept);
  const names = Object.keys(arrived);
  const merged = Object.fromEntries(names.map((name) => [name, reuseEqualParts(kept[name], arrived[name])]));
  const isSame = names.every((name, index) => name === keptNames[index] && merged[name] === kept[name]);
  return isSame && names.length === keptNames.length ? kept : merged;
}

function reuseEqualItems(kept: unknown[], arrived: unknown[]): unknown[] {
  const merged = arrived.map((value, index) => reuseEqualParts(kept[index], value));
  return merged.length === kept.length && merged.every((value, index) => value === kept[index]) ? kept : merged;
}

/**
 * Returns the new value with the stored references of all unchanged objects and arrays, so that an unchanged response
 * causes no re-render: `state.byId = reuseEqualParts(state.byId, arrived)`.
 */
export function reuseEqualParts<Value>(kept: unknown, arrived: Value): Value {
  const plain = isDraft(kept) ? original(kept) : kept;
  if (Array.isArray(plain) && Array.isArray(arrived)) {
    return reuseEqualItems(plain, arrived) as Value;
  }
  return isPlainRecord(plain) && isPlainRecord(arrived) ? (reuseEqualMembers(plain, arrived) as Value) : arrived;
}
