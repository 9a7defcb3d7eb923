import { type DependencyList, type EffectCallback, useEffect } from 'react';
import { useDeepEqualMemo } from './useDeepEqualMemo';

/** Runs the effect again only when the dependencies change by content. */
export function useDeepEqualEffect(effect: EffectCallback, dependencies: DependencyList): void {
  const keptDependencies = useDeepEqualMemo(dependencies);
  // biome-ignore lint/correctness/useExhaustiveDependencies: The caller says when the effect runs again.
  useEffect(effect, [keptDependencies]);
}
