import { createSelectorCreator, lruMemoize, weakMapMemoize } from '@reduxjs/toolkit';
import compareContent from 'fast-deep-equal';

type Combiner = (...inputs: never[]) => unknown;

function isObject(value: unknown): value is object {
  return typeof value === 'object' && value !== null;
}

const outcomes = new WeakMap<object, WeakMap<object, boolean>>();

/** Caches the result for each pair of objects, because many selectors compare the same large records. */
function isEqual(one: unknown, other: unknown): boolean {
  if (one === other || !isObject(one) || !isObject(other)) {
    return compareContent(one, other);
  }
  const known = outcomes.get(one) ?? new WeakMap<object, boolean>();
  const outcome = known.get(other) ?? compareContent(one, other);
  outcomes.set(one, known.set(other, outcome));
  return outcome;
}

/**
 * Reuses the latest result for deeply equal inputs. If the first input is an object, such as the record of a list row,
 * each object also has its own cached result. Strings have none, because they may be secrets.
 */
function memoizeByContent<Combine extends Combiner>(combine: Combine): Combine {
  const newest = lruMemoize(combine, isEqual);
  const forEachRecord = weakMapMemoize(newest);
  const memoized = (...inputs: Parameters<Combine>) =>
    isObject(inputs[0]) ? forEachRecord(...inputs) : newest(...inputs);
  return memoized as Combine;
}

/**
 * Creates a selector that recomputes only if an input has changed by deep equality. While the state is the same object,
 * each set of arguments has its own cached result.
 */
export const createDeepEqualSelector = createSelectorCreator({
  memoize: memoizeByContent,
  // Input selectors may return new objects, because they are compared by deep equality.
  devModeChecks: { inputStabilityCheck: 'never', identityFunctionCheck: 'never' },
});
