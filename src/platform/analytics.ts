type Parameters = Record<string, string | undefined>;

/** Enough for a developer to look back at, and too few to weigh on the device. */
const KEPT_REPORTS = 200;

/**
 * What the analytics service would know. There is none yet: development builds keep it in memory, where a developer or a
 * test can read it, and release builds keep nothing.
 */
export const analyticsMemory = {
  userId: null as string | null,
  userProperties: {} as Record<string, string | null>,
  events: [] as { name: string; parameters: Parameters }[],
};

/**
 * The analytics service. Names and parameters reach it as they are given, so callers see to it that they hold nothing of
 * what a member owns, types or is called.
 */
export const analytics = {
  logEvent(name: string, parameters: Parameters = {}): void {
    if (__DEV__) {
      analyticsMemory.events = [...analyticsMemory.events, { name, parameters }].slice(-KEPT_REPORTS);
    }
  },
  logScreenView(screen: { screen_name: string; screen_class: string }): void {
    analytics.logEvent('screen_view', screen);
  },
  /** Null for nobody. */
  setUserId(userId: string | null): void {
    if (__DEV__) {
      analyticsMemory.userId = userId;
    }
  },
  /** Null takes a property back. */
  setUserProperties(properties: Record<string, string | null>): void {
    if (__DEV__) {
      Object.assign(analyticsMemory.userProperties, properties);
    }
  },
};
