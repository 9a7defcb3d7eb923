import { CommonActions, NavigationContainerRefContext } from '@react-navigation/native';
import { useContext } from 'react';
import { useSelector } from 'react-redux';
import { getScreenName, logFirebaseEvent } from '@/analytics';
import { selectToastList, type ToastRecord } from '@/store/slices/toasts';
import { useStoreDispatch } from '@/store/useStoreDispatch';

/** The shown toasts, and what their links do. */
export function useToastsContainer() {
  const dispatch = useStoreDispatch();
  // The toasts lie beside the screens, and so outside of any navigator.
  const navigation = useContext(NavigationContainerRefContext);
  return {
    toasts: useSelector(selectToastList),
    onLink: (action: NonNullable<ToastRecord['link']>['action']) => {
      dispatch(action);
    },
    onNavigate: (routeName: string) => {
      navigation?.dispatch(CommonActions.navigate(routeName, undefined, { pop: true }));
      logFirebaseEvent('tap_toast', `Navigated to ${getScreenName(routeName)} screen`);
    },
  };
}
