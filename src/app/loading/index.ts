import { useSelector } from 'react-redux';
import { selectIsAppReady } from '@/app/store/slices/appLoading';

export { actions, reducer, selectIsAppReady } from '@/app/store/slices/appLoading';
export { AppLoading } from './AppLoading';
export { ERROR_TOAST_ID } from './useAppLoading';

/** True from the end of the loading sequence until the application ends or the device is forgotten. */
export function useIsAppReady(): boolean {
  return useSelector(selectIsAppReady);
}
