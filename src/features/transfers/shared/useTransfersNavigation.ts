import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useObjectMemo } from '@/library';
import { countTransferScreens, TransferScreenNames } from './TransferScreenNames';

const TABS = 'BottomTabNavigator';
const MENU_TAB = `${TransferScreenNames.menu}Tab`;

/** The ways out of every flow that moves money. For screens that lie on the stack of all screens, not in a tab. */
export function useTransfersNavigation() {
  const { getState, dispatch } = useNavigation();
  const { key } = useRoute();
  const { navigate, openTab } = useNavigate();

  /** Whatever was opened above the flow meanwhile stays. */
  const pop = useCallback(
    (count: number) => dispatch({ ...StackActions.pop(count), source: key, target: getState()?.key }),
    [getState, dispatch, key],
  );

  /** Returns to the screen before this one. */
  const back = useCallback(() => pop(1), [pop]);

  /** Returns to the screen that began the flow, or to the feed where a tab did. */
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

  /** Leaves the flow for the choice of another. The menu lies above the feed where the institution has no tab for it. */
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
