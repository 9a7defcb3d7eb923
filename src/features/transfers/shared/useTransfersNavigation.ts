import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useObjectMemo } from '@/library';
import { countTransferScreens, TransferScreenNames } from './TransferScreenNames';

const TABS = 'BottomTabNavigator';
const MENU_TAB = `${TransferScreenNames.menu}Tab`;

/** Returns functions for leaving a payment flow. Only for screens on the root navigation stack, not for tabs. */
export function useTransfersNavigation() {
  const { getState, dispatch } = useNavigation();
  const { key } = useRoute();
  const { navigate, openTab } = useNavigate();

  /** Removes screens of the flow from the stack. Screens that were opened above them stay. */
  const pop = useCallback(
    (count: number) => dispatch({ ...StackActions.pop(count), source: key, target: getState()?.key }),
    [getState, dispatch, key],
  );

  const back = useCallback(() => pop(1), [pop]);

  /** Returns to the screen from which the flow was opened, or to the feed if that was a tab. */
  const exit = useCallback(() => {
    const routes = getState()?.routes ?? [];
    const position = routes.findIndex((route) => route.key === key);
    const depth = countTransferScreens(routes.slice(0, position + 1));
    const beginning = routes[position - depth];
    if (beginning?.name === TABS && position === routes.length - 1) {
      openTab('Feed');
    } else if (beginning && depth > 0) {
      pop(depth);
    }
  }, [getState, openTab, pop, key]);

  /** Opens the transfer menu as a tab, or above the feed if the institution has no tab for it. */
  const openMenu = useCallback(() => {
    const tabs = getState()?.routes.find(({ name }) => name === TABS)?.state;
    if (tabs?.routeNames?.includes(MENU_TAB)) {
      openTab(TransferScreenNames.menu);
    } else {
      openTab('Feed');
      navigate(TransferScreenNames.menu);
    }
  }, [getState, openTab, navigate]);

  return useObjectMemo({ back, exit, openMenu });
}
