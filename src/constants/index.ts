import { buildConfiguration } from '@/platform/buildConfiguration';

export { GEO_COUNTRIES, GEO_STATES } from './geography';

// Durations in milliseconds.

export const INPUT_FOCUS_DELAY = 50;
/** Delay between the last change of a note and its automatic save. */
export const DEBOUNCE = 500;
/** Time for which the confirmation of an automatic save is shown. */
export const SAVED_ASYNC_VANISH_DELAY = 3000;
export const STATUS_BAR_TRANSITION = 300;
export const PUSH_NOTIFICATIONS_PROMPT_DELAY = 500;
export const BACKGROUND_DATA_REFRESH_INTERVAL_HIGH_PRIORITY = 13000;
export const BACKGROUND_DATA_REFRESH_INTERVAL_LOW_PRIORITY = 31000;
/** Time for the drawer with the photo options to close before the selected option opens the camera or the photo. */
export const RDC_IMAGE_OPTIONS_DELAY = 50;
export const APP_REVIEW_DRAWER_DELAY = 750;
/** Interval at which the feed updates its greeting, which depends on the time of day. */
export const FEED_GREETING_REFRESH = 30000;

// Layout and touch. Lengths are in points.

/** The background shape of the feed scrolls this many times slower than the content. */
export const FEED_PARALLAX_RATIO = 2;
export const SECTION_SPACING = 16;
export const TOUCHABLE_OPACITY_ACTIVE_OPACITY = 0.7;
/** Extends the touch area of small buttons. */
export const INPUT_HIT_SLOP = { top: 20, bottom: 20, left: 20, right: 20 };

// A dismissed prompt is shown again after more than this number of whole days or weeks.

export const HUSH_BIOMETRICS_PROMPT_NUMBER = 30;
export const HUSH_BIOMETRICS_PROMPT_UNIT = 'days';
export const HUSH_RDC_PROMPT_NUMBER = 1;
export const HUSH_RDC_TERMS_PROMPT_UNIT = 'weeks';

// Pagination.

/** Number of recent transactions in the feed. */
export const MAX_ACTIVITY_LENGTH = 5;
export const TRANSACTIONS_PER_PAGE = 40;
/** Page size for pending transactions, which are all loaded with one request. */
export const MAX_PENDING_TRANSACTIONS = 1000;

/** URL for crash reports, in the format https://<public key>@<host>/<project>. */
export const CRASH_REPORT_ENDPOINT = buildConfiguration.CRASH_REPORT_ENDPOINT ?? '';
