export { getDescription, logFirebaseEvent } from './events';
export { ROUTE_MAP } from './routeMap';
export { getScreenName, logScreenNavigation } from './screenNames';
