import { useDispatch } from 'react-redux';
import type { AppDispatch } from './setupStore';

/** The store's dispatch, for actions and for the application's thunks. */
export const useStoreDispatch = useDispatch.withTypes<AppDispatch>();
