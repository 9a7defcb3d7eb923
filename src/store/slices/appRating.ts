import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { buildConfiguration } from '@/platform/buildConfiguration';

interface AppRatingState {
  /** Number of positive events so far, such as transfers. Some of them prompt the member for a rating. */
  positiveEventCount: number;
  /** Time of the member's response, in milliseconds since 1970. Null if there was none. */
  ratingSubmitted: number | null;
  ratingDeclined: number | null;
}

const initialState: AppRatingState = { positiveEventCount: 0, ratingSubmitted: null, ratingDeclined: null };

const EVENT_INCREMENT = Number(buildConfiguration.POSTIVE_EVENT_INCREMENT) || 1;

const prepareNow = () => ({ payload: Date.now() });

const slice = createSlice({
  name: 'appRating',
  initialState,
  reducers: {
    incrementEventAppRating(state) {
      state.positiveEventCount += EVENT_INCREMENT;
    },
    submitAppRating: {
      prepare: prepareNow,
      reducer(state, { payload: now }: PayloadAction<number>) {
        state.ratingSubmitted = now;
      },
    },
    declineAppRating: {
      prepare: prepareNow,
      reducer(state, { payload: now }: PayloadAction<number>) {
        state.ratingDeclined = now;
      },
    },
  },
});

export const { actions, reducer } = slice;

interface StateWithAppRating {
  appRating: AppRatingState;
}

/** True at the first, second, fourth, eighth positive event, and so on. */
export function selectAppRatingOccasion({ appRating }: StateWithAppRating): boolean {
  return Number.isInteger(Math.log2(appRating.positiveEventCount + 1));
}

/** False once the member has accepted or declined a rating on this device. */
export function selectEligibleToRate({ appRating }: StateWithAppRating): boolean {
  return appRating.ratingSubmitted === null && appRating.ratingDeclined === null;
}

export function selectPromptRating(state: StateWithAppRating): boolean {
  return selectAppRatingOccasion(state) && selectEligibleToRate(state);
}
