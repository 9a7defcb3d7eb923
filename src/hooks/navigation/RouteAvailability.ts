import { createContext, useContext } from 'react';
import type { RouteName } from './routes';

type IsRouteAvailable = (name: string) => name is RouteName;

/** Provided by the route table. The default accepts every name, for tests that render a single screen. */
export const RouteAvailabilityContext = createContext<IsRouteAvailable>((name): name is RouteName => Boolean(name));

/** Returns a function that checks if a name is a screen of the application. Names from the server can be any text. */
export function useIsRouteAvailable(): IsRouteAvailable {
  return useContext(RouteAvailabilityContext);
}
