/*
 * Gives components the `dispatch` of react-redux, typed as `AppDispatch`.
 */
import { useDispatch } from 'react-redux';
import type { AppDispatch } from './setupStore';

export const useStoreDispatch = useDispatch.withTypes<AppDispatch>();
