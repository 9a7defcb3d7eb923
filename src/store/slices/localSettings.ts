/*
 * Remembers when the member dismissed the biometrics prompt or accepted the deposit terms, and
 * which profile to switch to. Actions record the current time as text, and the selectors compare
 * it with the clock whenever they are called. Their result can thus turn from false to true
 * without any action, but a component notices only when the selector runs again.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { differenceInDays } from 'date-fns/differenceInDays';
import { differenceInWeeks } from 'date-fns/differenceInWeeks';
import { format } from 'date-fns/format';
import {
  HUSH_BIOMETRICS_PROMPT_NUMBER,
  HUSH_BIOMETRICS_PROMPT_UNIT,
  HUSH_RDC_PROMPT_NUMBER,
  HUSH_RDC_TERMS_PROMPT_UNIT,
} from '@/constants';
import type { InteractiveProfile } from './userProfiles';

/** Times are ISO 8601 strings with the UTC offset, such as "2026-06-01T12:00:00-04:00". */
interface LocalSettingsState {
  biometrics: { lastDismissedAt: string | null };
  profileToSwitchTo?: InteractiveProfile;
  /** Time at which the member last accepted the terms for check deposits. */
  lastAcceptedRDCTerms?: string;
}

const initialState: LocalSettingsState = { biometrics: { lastDismissedAt: null } };

/**
 * Runs when the action is created, which keeps the reducers pure. The offset in the text fixes the
 * exact moment, even if the device later changes its time zone.
 */
const prepareNow = () => ({ payload: format(new Date(), "yyyy-MM-dd'T'HH:mm:ssxxx") });

const slice = createSlice({
  name: 'localSettings',
  initialState,
  reducers: {
    dismissBiometricsPrompt: {
      prepare: prepareNow,
      reducer(state, { payload: now }: PayloadAction<string>) {
        state.biometrics.lastDismissedAt = now;
      },
    },
    setProfileToSwitchTo(state, { payload }: PayloadAction<InteractiveProfile>) {
      state.profileToSwitchTo = payload;
    },
    clearProfileToSwitchTo(state) {
      delete state.profileToSwitchTo;
    },
    acceptRDCTerms: {
      prepare: prepareNow,
      reducer(state, { payload: now }: PayloadAction<string>) {
        state.lastAcceptedRDCTerms = now;
      },
    },
  },
});

export const { actions, reducer } = slice;

interface StateWithLocalSettings {
  localSettings: LocalSettingsState;
}

/** Returns the profile selected in the profile switcher, once the session belongs to its member. */
export function selectProfileToSwitchTo(
  state: StateWithLocalSettings & { session: { user: { id: string } | null } },
): InteractiveProfile | undefined {
  // Without a user, the right side is undefined and matches no stored profile's id. The profile
  // stays stored until `clearProfileToSwitchTo` removes it.
  const { profileToSwitchTo } = state.localSettings;
  return profileToSwitchTo?.id === state.session.user?.id ? profileToSwitchTo : undefined;
}

/**
 * Both functions drop an incomplete unit: 13 days are 1 week. The keys must cover the units used
 * in the constants.
 */
const COUNT_WHOLE = { days: differenceInDays, weeks: differenceInWeeks };

// The selectors below aren't memoised, because their results depend on the current time.

export function selectBiometricsPromptAvailable(state: StateWithLocalSettings): boolean {
  // The comparison is strict, so the wait lasts one unit longer than the number. With 30 days, the
  // prompt is still hidden after 30 days and 23 hours, which count as 30, and returns after 31
  // days.
  const { lastDismissedAt } = state.localSettings.biometrics;
  return (
    !lastDismissedAt ||
    COUNT_WHOLE[HUSH_BIOMETRICS_PROMPT_UNIT](new Date(), lastDismissedAt) > HUSH_BIOMETRICS_PROMPT_NUMBER
  );
}

export function selectRDCTermsNotAccepted(state: StateWithLocalSettings): boolean {
  // Terms that were never accepted count as not accepted at once. Otherwise the same strict
  // comparison applies: with 1 week, they are due again after 14 days.
  const { lastAcceptedRDCTerms } = state.localSettings;
  return (
    !lastAcceptedRDCTerms ||
    COUNT_WHOLE[HUSH_RDC_TERMS_PROMPT_UNIT](new Date(), lastAcceptedRDCTerms) > HUSH_RDC_PROMPT_NUMBER
  );
}
