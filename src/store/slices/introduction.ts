import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

interface IntroductionState {
  introduction?: 'skipped' | 'done';
  /** Ids of the users who dismissed the onboarding card. */
  onboardingDismissed: Record<string, true>;
}

const initialState: IntroductionState = { onboardingDismissed: {} };

const slice = createSlice({
  name: 'introduction',
  initialState,
  reducers: {
    skip(state) {
      state.introduction = 'skipped';
    },
    complete(state) {
      state.introduction = 'done';
    },
    dismissOnboarding(state, { payload: userId }: PayloadAction<string | undefined>) {
      if (userId) {
        state.onboardingDismissed[userId] = true;
      }
    },
  },
});

export const { actions, reducer } = slice;

interface StateWithIntroduction {
  introduction: IntroductionState;
}

export function selectShowIntroduction(state: StateWithIntroduction): boolean {
  return !state.introduction.introduction;
}

/** True if the user dismissed the onboarding card, or if there is no user. */
export function selectOnboardingDismissed(
  state: StateWithIntroduction & { session: { user: { id: string } | null } },
): boolean {
  const { user } = state.session;
  return !user || (state.introduction.onboardingDismissed[user.id] ?? false);
}
