import { createContext, useContext } from 'react';
import type { RouteName } from './routes';

type IsRouteAvailable = (name: string) => name is RouteName;

/** The route table answers. Where there is none, as in a test of one screen, everything can be opened. */
export const RouteAvailabilityContext = createContext<IsRouteAvailable>((name): name is RouteName => Boolean(name));

/** Whether a name from outside, such as the server's, which may be any text, is that of a screen. */
export function useIsRouteAvailable(): IsRouteAvailable {
  return useContext(RouteAvailabilityContext);
}
