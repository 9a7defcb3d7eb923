import { useSelector } from 'react-redux';
import { selectIsAppReady } from '@/store/slices/appLoading';

export { actions, reducer, selectIsAppReady } from '@/store/slices/appLoading';
export { AppLoading } from './loading/AppLoading';
export { ERROR_TOAST_ID } from './loading/useAppLoading';

/** True from the end of the loading sequence until the application ends or the device is forgotten. */
export function useIsAppReady(): boolean {
  return useSelector(selectIsAppReady);
}
export { useAppVersion } from './useAppVersion';
