import { useSelector } from 'react-redux';
import { selectIsAppReady } from '@/store/slices/appLoading';

export { actions, ERROR_TOAST_ID, reducer, selectIsAppReady } from '@/store/slices/appLoading';
export { EndToEndTestConfigScreen } from './endToEndTest/EndToEndTestConfigScreen';
export { useEndToEndTest } from './endToEndTest/useEndToEndTest';
export { AppLoading } from './loading/AppLoading';

/** True from the end of the loading sequence until the application ends or the device is forgotten. */
export function useIsAppReady(): boolean {
  return useSelector(selectIsAppReady);
}
export { useAppVersion } from './useAppVersion';
