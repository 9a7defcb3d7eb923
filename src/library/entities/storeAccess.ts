export { createDeepEqualSelector } from '../memo/createDeepEqualSelector';
export { useAppDispatch } from '../requests/useAppDispatch';
