import { createSelectorCreator, lruMemoize } from '@reduxjs/toolkit';
import isEqual from 'fast-deep-equal';

/**
 * Makes a selector whose combiner runs again only when one of its inputs changed by content. A call with the very
 * same state and arguments is answered at once, so on one state each id keeps its own result.
 */
export const createDeepEqualSelector = createSelectorCreator({
  memoize: lruMemoize,
  memoizeOptions: { equalityCheck: isEqual, maxSize: 1 },
  // Inputs may build new objects: comparing their content is what this selector is for.
  devModeChecks: { inputStabilityCheck: 'never', identityFunctionCheck: 'never' },
});
