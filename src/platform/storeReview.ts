import { isAvailableAsync, requestReview } from 'expo-store-review';

/** The phone's own question for a rating, which doesn't leave the application. */
export const storeReview = {
  isAvailable: isAvailableAsync,
  /** The phone decides whether it really asks, and tells nobody. */
  request: requestReview,
};
