/*
 * Gives the toast UI the current list from the store and two tap handlers: one dispatches the
 * action that belongs to a toast's link, the other opens a route and then logs the tap.
 */
import { CommonActions, NavigationContainerRefContext } from '@react-navigation/native';
import { useContext } from 'react';
import { useSelector } from 'react-redux';
import { getScreenName, logFirebaseEvent } from '@/analytics';
import { selectToastList, type ToastRecord } from '@/store/slices/toasts';
import { useStoreDispatch } from '@/store/useStoreDispatch';

export function useToastsContainer() {
  const dispatch = useStoreDispatch();
  // Toasts are rendered outside of all navigators, where `useNavigation` doesn't work.
  const navigation = useContext(NavigationContainerRefContext);
  return {
    toasts: useSelector(selectToastList),
    onLink: (action: NonNullable<ToastRecord['link']>['action']) => {
      dispatch(action);
    },
    onNavigate: (routeName: string) => {
      // With `pop`, a stack goes back to an existing screen of this name instead of pushing a
      // second one.
      navigation?.dispatch(CommonActions.navigate(routeName, undefined, { pop: true }));
      logFirebaseEvent('tap_toast', `Navigated to ${getScreenName(routeName)} screen`);
    },
  };
}
