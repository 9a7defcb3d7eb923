import { createSelectorCreator, lruMemoize, weakMapMemoize } from '@reduxjs/toolkit';
import isEqual from 'fast-deep-equal';

type Combiner = (...inputs: never[]) => unknown;

/**
 * Keeps the newest result while its inputs are equal by content, and besides it the result for each record that is still
 * in use, so that the rows of a list don't take each other's place. A text is never kept that way: it may be a secret.
 */
function memoizeByContent<Combine extends Combiner>(combine: Combine): Combine {
  const newest = lruMemoize(combine, isEqual);
  const forEachRecord = weakMapMemoize(newest);
  const memoized = (...inputs: Parameters<Combine>) =>
    typeof inputs[0] === 'object' && inputs[0] ? forEachRecord(...inputs) : newest(...inputs);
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
