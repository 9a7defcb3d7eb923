export { createDeepEqualSelector } from './createDeepEqualSelector';
export { keepEqual } from './keepEqual';
export { useDeepEqualEffect } from './useDeepEqualEffect';
export { useDeepEqualMemo } from './useDeepEqualMemo';
export { useObjectMemo } from './useObjectMemo';
export { usePrevious } from './usePrevious';
export { useReferenceTo } from './useReferenceTo';
