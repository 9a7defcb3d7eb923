import { type DependencyList, type EffectCallback, useEffect } from 'react';
import { useDeepEqualMemo } from './useDeepEqualMemo';

/** Same as `useEffect`, but compares the dependencies by deep equality. */
export function useDeepEqualEffect(effect: EffectCallback, dependencies: DependencyList): void {
  const keptDependencies = useDeepEqualMemo(dependencies);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller provides the dependencies
  useEffect(effect, [keptDependencies]);
}
