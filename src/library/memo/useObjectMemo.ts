import { useRef } from 'react';

function hasSameMembers<T extends object>(previous: T, next: T, excludedKeys: readonly (keyof T)[]): boolean {
  const keysOf = (object: T) => (Object.keys(object) as (keyof T)[]).filter((key) => !excludedKeys.includes(key));
  const keys = keysOf(next);
  return (
    keys.length === keysOf(previous).length &&
    keys.every((key) => key in previous && Object.is(previous[key], next[key]))
  );
}

/** Returns the object from the previous render while all properties are identical. `excludedKeys` aren't compared. */
export function useObjectMemo<T extends object>(object: T, excludedKeys: readonly (keyof T)[] = []): T {
  const kept = useRef(object);
  if (!hasSameMembers(kept.current, object, excludedKeys)) {
    kept.current = object;
  }
  return kept.current;
}
