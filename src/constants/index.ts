import { buildConfiguration } from '@/platform/buildConfiguration';

export { GEO_COUNTRIES, GEO_STATES } from './geography';

// Timings, in milliseconds.

export const INPUT_FOCUS_DELAY = 50;
/** A note is sent this long after its last change. */
export const DEBOUNCE = 500;
/** The mark that confirms an automatic save is shown this long. */
export const SAVED_ASYNC_VANISH_DELAY = 3000;
export const STATUS_BAR_TRANSITION = 300;
export const PUSH_NOTIFICATIONS_PROMPT_DELAY = 500;
export const BACKGROUND_DATA_REFRESH_INTERVAL_HIGH_PRIORITY = 13000;
export const BACKGROUND_DATA_REFRESH_INTERVAL_LOW_PRIORITY = 31000;
/** The options drawer needs this long to close before a choice made in it can open something else. */
export const RDC_IMAGE_OPTIONS_DELAY = 50;
export const APP_REVIEW_DRAWER_DELAY = 750;
/** The feed's greeting depends on the hour and looks at the clock this often. */
export const FEED_GREETING_REFRESH = 30000;

// Layout and touch, in points.

/** The feed's header moves this many times slower than its content. */
export const FEED_PARALLAX_RATIO = 2;
export const SECTION_SPACING = 16;
export const TOUCHABLE_OPACITY_ACTIVE_OPACITY = 0.7;
/** Widens the touch area of small controls. */
export const INPUT_HIT_SLOP = { top: 20, bottom: 20, left: 20, right: 20 };

// A prompt stays away until more than this many whole units have passed.

export const HUSH_BIOMETRICS_PROMPT_NUMBER = 30;
export const HUSH_BIOMETRICS_PROMPT_UNIT = 'days';
export const HUSH_RDC_PROMPT_NUMBER = 1;
export const HUSH_RDC_TERMS_PROMPT_UNIT = 'weeks';

// Paging.

/** The feed shows this many recent transactions. */
export const MAX_ACTIVITY_LENGTH = 5;
export const TRANSACTIONS_PER_PAGE = 40;
/** Pending transactions come in one request of this size. */
export const MAX_PENDING_TRANSACTIONS = 1000;

/** Where this build sends its crash reports: https://<public key>@<host>/<project>. */
export const CRASH_REPORT_ENDPOINT = buildConfiguration.CRASH_REPORT_ENDPOINT ?? '';
