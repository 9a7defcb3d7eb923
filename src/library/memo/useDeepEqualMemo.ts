import compareContent from 'fast-deep-equal';
import { type DependencyList, useMemo, useRef } from 'react';

/** Returns the earlier value for as long as the new one, or what the factory makes, is equal to it by content. */
export function useDeepEqualMemo<Value>(value: Value): Value;
export function useDeepEqualMemo<Value>(factory: () => Value, dependencies: DependencyList): Value;
export function useDeepEqualMemo(value: unknown, dependencies?: DependencyList): unknown {
  const made = useMemo(
    () => (dependencies && typeof value === 'function' ? value() : value),
    // biome-ignore lint/correctness/useExhaustiveDependencies: The caller says when a factory runs again.
    dependencies ?? [value],
  );
  const kept = useRef(made);
  if (!compareContent(kept.current, made)) {
    kept.current = made;
  }
  return kept.current;
}
