import { CommonActions, type NavigationAction, StackActions, useNavigation } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import type { RouteName, ScreenParameters } from './routes';

/** `params` can be omitted if the screen doesn't require any. */
type Parameters<Name extends RouteName> = undefined extends ScreenParameters[Name]
  ? [params?: ScreenParameters[Name]]
  : [params: ScreenParameters[Name]];

/** Screens that can be tabs. The institution configures which of them are shown. */
export type TabRouteName = 'Feed' | 'AnyTransfer' | 'Transfer' | 'AnyDeposit' | 'AlertsMenu' | 'MoreModal';

type TabName = `${TabRouteName}Tab`;

function isTabName(name: TabRouteName | TabName): name is TabName {
  return name.endsWith('Tab');
}

/** With `pop`, the navigator goes back to the screen if it is already in the navigation stack. */
function navigateAction(name: RouteName, params?: object): NavigationAction {
  return CommonActions.navigate(name, params, { pop: true });
}

function createNavigate(dispatch: (action: NavigationAction) => void) {
  return {
    /** Opens a screen, or goes back to it if it is already in the navigation stack. */
    navigate<Name extends RouteName>(name: Name, ...[params]: Parameters<Name>): void {
      dispatch(navigateAction(name, params));
    },
    /** Opens a screen even if it is already in the navigation stack, such as a second account. */
    push<Name extends RouteName>(name: Name, ...[params]: Parameters<Name>): void {
      dispatch(StackActions.push(name, params));
    },
    /** Replaces the current screen, so that the back button doesn't return to it. */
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
    /** Closes all screens above the tab bar and selects the tab. */
    openTab(name: TabRouteName | TabName): void {
      dispatch(navigateAction('BottomTabNavigator', { screen: isTabName(name) ? name : `${name}Tab` }));
    },
  };
}

export function useNavigate() {
  const { dispatch } = useNavigation();
  return useMemo(() => createNavigate(dispatch), [dispatch]);
}

/** Screens with a `headerShown` parameter, which is set when they are opened from a menu. */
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

/**
 * Returns a function that opens a screen from a menu. `extraParams` are only passed to screens with a `headerShown`
 * parameter.
 */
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
