export { createDeepEqualSelector } from './createDeepEqualSelector';
export { reuseEqualParts } from './reuseEqualParts';
export { useDeepEqualEffect } from './useDeepEqualEffect';
export { useDeepEqualMemo } from './useDeepEqualMemo';
export { useObjectMemo } from './useObjectMemo';
export { usePrevious } from './usePrevious';
export { useReferenceTo } from './useReferenceTo';
