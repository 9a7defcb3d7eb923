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

/** Enough for a developer to look back at, and too few to weigh on the device. */
const KEPT_REPORTS = 200;

/** What the analytics service was told, for a developer or a test to read. Release builds keep nothing. */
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

/** Nobody waits for the service, and nothing fails because of it. */
async function tellService(tell: (service: Analytics) => Promise<void> | void): Promise<void> {
  if (analytics.isAvailable()) {
    try {
      await tell(getAnalytics());
    } catch {
      // It refuses names that it keeps for itself.
    }
  }
}

/**
 * The analytics service, in builds that have it. Names and parameters reach it as they are given, so callers see to it that
 * they hold nothing of what a member owns, types or is called.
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
  /** Null for nobody. */
  setUserId(userId: string | null): void {
    if (__DEV__) {
      analyticsMemory.userId = userId;
    }
    tellService((service) => setUserId(service, userId));
  },
  /** Null takes a property back. */
  setUserProperties(properties: Record<string, string | null>): void {
    if (__DEV__) {
      Object.assign(analyticsMemory.userProperties, properties);
    }
    tellService((service) => setUserProperties(service, properties));
  },
};
