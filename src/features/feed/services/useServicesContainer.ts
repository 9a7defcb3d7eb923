/*
 * Gathers the feed's services from three sources, and holds the state and handlers of their
 * carousel. Built-in screens, account opening and the institution's embedded apps are all turned
 * into `FeedService` objects, so the tiles need not know how a service opens. A press runs the
 * service's own `open` and is then logged. Scroll events decide whether the button for jumping
 * back is shown.
 */
import { useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';
import { getDescription, logFirebaseEvent } from '@/analytics';
import { useDacopService } from '@/features/partners';
import type { RouteName } from '@/hooks/navigation/routes';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useFeature, useInstitution, useInstitutionHelpers } from '@/library';
import { useStaticServices } from './useStaticServices';

export interface FeedService {
  key: string;
  icon: string;
  title: string;
  description: string;
  /** The service's screen. Undefined for account opening and embedded apps. */
  route?: RouteName;
  /**
   * Hides the difference between the sources: it navigates, starts account opening, or hands an
   * embedded app over for authorisation.
   */
  open: () => void;
}

/** Distance from the end of the carousel, in points, at which "Back to the first service" appears. */
const END_REACH = 60;

/** Returns the services that the institution has enabled. */
function useServices(): FeedService[] {
  const { navigate } = useNavigate();
  const { featureEnabled } = useFeature();
  const { updateAuthenticatingInstitutionApp } = useInstitutionHelpers();
  const apps = useInstitution()?.apps ?? [];
  const accountOpening = useDacopService();

  const staticServices = useStaticServices()
    .filter(({ featureFlag }) => featureEnabled(featureFlag))
    .map((service) => ({ ...service, open: () => navigate(service.route) }));
  // Wrapped in an array so that it can be filtered and mapped like the others. `disabled` hides
  // the tile even if the feature is enabled.
  const accountOpenings = [accountOpening]
    .filter(({ featureFlag, disabled }) => featureEnabled(featureFlag) && !disabled)
    .map((service) => ({ ...service, open: service.onNavigate }));
  const embeddedApps = apps
    .filter((app) => app.display_in_feed)
    .map((app) => ({
      key: app.uuid,
      icon: app.image ?? '',
      title: app.name,
      description: app.description ?? '',
      // `AppAuthorizeWrapper` then authorises and opens the app.
      open: () => updateAuthenticatingInstitutionApp(app),
    }));
  // This order is the order of the tiles. All three lists share one set of React keys, so a key
  // must not occur in two of them.
  return [...staticServices, ...accountOpenings, ...embeddedApps];
}

export function useServicesContainer() {
  const services = useServices();
  const scrollView = useRef<ScrollViewInstance>(null);
  const [isAtEnd, setIsAtEnd] = useState(false);
  return {
    services,
    scrollView,
    jumpBackVisible: isAtEnd && services.length > 1,
    navigate({ open, route, title }: FeedService) {
      open();
      // The route comes first because, unlike the title, it doesn't change with the language.
      // Services without a route are logged by title.
      logFirebaseEvent('tap_service', getDescription(route) ?? getDescription(title) ?? title);
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      // What is left to the right of the visible part. With content 900 wide and a view of 390,
      // the result turns true beyond an offset of 450, as 900 - 451 - 390 = 59.
      setIsAtEnd(contentSize.width - contentOffset.x - layoutMeasurement.width < END_REACH);
    },
    // Leaves `isAtEnd` alone: the scroll events of the animation reset it, so the button
    // disappears once the carousel has moved away from its end.
    jumpToFront() {
      scrollView.current?.scrollTo({ x: 0, animated: true });
      logFirebaseEvent('tap_return_to_first_service');
    },
  };
}
