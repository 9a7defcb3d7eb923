import { createSelectorCreator, lruMemoize, weakMapMemoize } from '@reduxjs/toolkit';
import compareContent from 'fast-deep-equal';

type Combiner = (...inputs: never[]) => unknown;

function isObject(value: unknown): value is object {
  return typeof value === 'object' && value !== null;
}

const outcomes = new WeakMap<object, WeakMap<object, boolean>>();

/** Many selectors read the same large records, which never change, so each pair of them is compared once for all. */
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
 * Keeps the newest result while its inputs are equal by content, and besides it the result for each record that is still
 * in use, so that the rows of a list don't take each other's place. A text is never kept that way: it may be a secret.
 */
function memoizeByContent<Combine extends Combiner>(combine: Combine): Combine {
  const newest = lruMemoize(combine, isEqual);
  const forEachRecord = weakMapMemoize(newest);
  const memoized = (...inputs: Parameters<Combine>) =>
    isObject(inputs[0]) ? forEachRecord(...inputs) : newest(...inputs);
  return memoized as Combine;
}

/**
 * Makes a selector whose combiner runs again only when one of its inputs changed by content. A call with the very
 * same state and arguments is answered at once, so on one state each id keeps its own result.
 */
export const createDeepEqualSelector = createSelectorCreator({
  memoize: memoizeByContent,
  // Inputs may build new objects: comparing their content is what this selector is for.
  devModeChecks: { inputStabilityCheck: 'never', identityFunctionCheck: 'never' },
});
