import {
  type Analytics,
  getAnalytics,
  logEvent,
  logScreenView,
  setUserId,
  setUserProperties,
} from '@react-native-firebase/analytics';
import { hasGoogleServices } from './googleServices';

type Parameters = Record<string, string | undefined>;

/** Maximum number of events in `analyticsMemory`. */
const KEPT_REPORTS = 200;

/** The latest analytics calls, for debugging and tests. Empty in release builds. */
export const analyticsMemory = {
  userId: null as string | null,
  userProperties: {} as Record<string, string | null>,
  events: [] as { name: string; parameters: Parameters }[],
};

function rememberEvent(name: string, parameters: Parameters): void {
  if (__DEV__) {
    analyticsMemory.events = [...analyticsMemory.events, { name, parameters }].slice(-KEPT_REPORTS);
  }
}

/** Ignores errors, and doesn't block the caller. */
async function tellService(tell: (service: Analytics) => Promise<void> | void): Promise<void> {
  if (analytics.isAvailable()) {
    try {
      await tell(getAnalytics());
    } catch {
      // The service throws an error for reserved event names.
    }
  }
}

/**
 * Sends events to the analytics service, in builds that contain it. Names and parameters are sent unchanged, so they
 * must not contain personal data, account data or typed text.
 */
export const analytics = {
  isAvailable: hasGoogleServices,
  logEvent(name: string, parameters: Parameters = {}): void {
    rememberEvent(name, parameters);
    tellService((service) => logEvent(service, name, parameters));
  },
  logScreenView(screen: { screen_name: string; screen_class: string }): void {
    rememberEvent('screen_view', screen);
    tellService((service) => logScreenView(service, screen));
  },
  /** Null removes the user ID. */
  setUserId(userId: string | null): void {
    if (__DEV__) {
      analyticsMemory.userId = userId;
    }
    tellService((service) => setUserId(service, userId));
  },
  /** Null removes a property. */
  setUserProperties(properties: Record<string, string | null>): void {
    if (__DEV__) {
      Object.assign(analyticsMemory.userProperties, properties);
    }
    tellService((service) => setUserProperties(service, properties));
  },
};
