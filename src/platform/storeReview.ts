import { isAvailableAsync, requestReview } from 'expo-store-review';

/** The system's prompt for a rating, which appears inside the application. */
export const storeReview = {
  isAvailable: isAvailableAsync,
  /** Requests the prompt. The system decides whether to show it, and doesn't return the result. */
  request: requestReview,
};
