import { createContext, useContext } from 'react';
import type { RouteName } from './routes';

type IsRouteAvailable = (name: string, screen?: string) => name is RouteName;

/** The route table answers. Where there is none, as in a test of one screen, everything can be opened. */
export const RouteAvailabilityContext = createContext<IsRouteAvailable>((name): name is RouteName => Boolean(name));

/**
 * For menus: leave out what this build can't open. Names from the server may be any text. Whoever opens a screen inside a
 * navigator asks for that screen too: `isRouteAvailable('AccountServices', 'StopPayment')`.
 */
export function useIsRouteAvailable(): IsRouteAvailable {
  return useContext(RouteAvailabilityContext);
}
