/*
 * Turns route names into the screen names for analytics and reports each navigation. A route
 * without an entry in `ROUTE_MAP` is reported under its own name.
 */
import { analytics } from '@/platform/analytics';
import { ROUTE_MAP } from './routeMap';

export function getScreenName(routeName: string): string {
  return ROUTE_MAP[routeName] ?? routeName;
}

/** Several flows share one review screen, so its name contains the name of the previous screen. */
function getReviewScreenName(previousRouteName: string): string {
  // These two routes belong to wires, so `TransferReview` after `SudoSubmit` becomes "Wire
  // Review", without a look at the map.
  const isWire = previousRouteName === 'SudoSubmit' || previousRouteName === 'WireRecipient';
  return `${isWire ? 'Wire' : getScreenName(previousRouteName)} Review`;
}

export function screenTrackProperties(routeName: string, previousRouteName: string) {
  const name = routeName === 'TransferReview' ? getReviewScreenName(previousRouteName) : getScreenName(routeName);
  return { screen_name: name, screen_class: name };
}

export function logScreenNavigation(routeName: string, previousRouteName: string): void {
  analytics.logScreenView(screenTrackProperties(routeName, previousRouteName));
}
