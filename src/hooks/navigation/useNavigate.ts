import { CommonActions, type NavigationAction, StackActions, useNavigation } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import type { RouteName, ScreenParameters } from './routes';

/** Nothing needs to be said to a screen that can do without parameters. */
type Parameters<Name extends RouteName> = undefined extends ScreenParameters[Name]
  ? [params?: ScreenParameters[Name]]
  : [params: ScreenParameters[Name]];

/** The screens that can stand as a tab. Which of them do is the institution's choice. */
export type TabRouteName = 'Feed' | 'AnyTransfer' | 'Transfer' | 'AnyDeposit' | 'AlertsMenu' | 'MoreModal';

type TabName = `${TabRouteName}Tab`;

function isTabName(name: TabRouteName | TabName): name is TabName {
  return name.endsWith('Tab');
}

/** Returns to the screen if it is already among those below. */
function navigateAction(name: RouteName, params?: object): NavigationAction {
  return CommonActions.navigate(name, params, { pop: true });
}

function createNavigate(dispatch: (action: NavigationAction) => void) {
  return {
    /** Opens a screen, or returns to it if it is already among those below. */
    navigate<Name extends RouteName>(name: Name, ...[params]: Parameters<Name>): void {
      dispatch(navigateAction(name, params));
    },
    /** Opens a screen once more above itself, such as a second account from the first. */
    push<Name extends RouteName>(name: Name, ...[params]: Parameters<Name>): void {
      dispatch(StackActions.push(name, params));
    },
    /** Opens a screen to which "back" doesn't return the member. */
    replace<Name extends RouteName>(name: Name, ...[params]: Parameters<Name>): void {
      dispatch(StackActions.replace(name, params));
    },
    goBack(): void {
      dispatch(CommonActions.goBack());
    },
    pop(count = 1): void {
      dispatch(StackActions.pop(count));
    },
    popToTop(): void {
      dispatch(StackActions.popToTop());
    },
    /** Leaves every screen above the tabs and shows one of them. */
    openTab(name: TabRouteName | TabName): void {
      dispatch(navigateAction('BottomTabNavigator', { screen: isTabName(name) ? name : `${name}Tab` }));
    },
  };
}

/** The way from one screen to another. The record keeps its identity. */
export function useNavigate() {
  const { dispatch } = useNavigation();
  return useMemo(() => createNavigate(dispatch), [dispatch]);
}

/** These draw a header of their own only when they are told to. */
const ROUTES_WITH_OWN_HEADER = new Set<RouteName>([
  'PaperlessStatementsSetting',
  'ManageMFADevices',
  'DualApprovalsScreen',
  'ManageRecipients',
  'AccessManagerUserList',
  'AccessManagerEditUser',
  'AccessManagerNewUser',
  'AccessManagerUserSearch',
]);

/** For menus: opens a screen with its header, if it has one of its own. The extra parameters are for those alone. */
export function useNavigateTo() {
  const { dispatch } = useNavigation();
  return useCallback(
    <Name extends RouteName>(name: Name, params?: ScreenParameters[Name], extraParams?: object) => {
      const hasOwnHeader = ROUTES_WITH_OWN_HEADER.has(name);
      dispatch(navigateAction(name, hasOwnHeader ? { headerShown: true, ...params, ...extraParams } : params));
    },
    [dispatch],
  );
}
