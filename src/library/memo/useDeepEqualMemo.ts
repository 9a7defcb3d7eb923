import compareContent from 'fast-deep-equal';
import { type DependencyList, useMemo, useRef } from 'react';

/** Returns the previous reference while the value, or the factory's result, is deeply equal. */
export function useDeepEqualMemo<Value>(value: Value): Value;
export function useDeepEqualMemo<Value>(factory: () => Value, dependencies: DependencyList): Value;
export function useDeepEqualMemo(value: unknown, dependencies?: DependencyList): unknown {
  const made = useMemo(
    () => (dependencies && typeof value === 'function' ? value() : value),
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller provides the dependencies
    dependencies ?? [value],
  );
  const kept = useRef(made);
  if (!compareContent(kept.current, made)) {
    kept.current = made;
  }
  return kept.current;
}
