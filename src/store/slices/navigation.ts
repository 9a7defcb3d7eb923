import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

interface NavigationState {
  /** A link that opens once the member has signed in. */
  intendedUrl?: string;
}

const slice = createSlice({
  name: 'navigation',
  initialState: {} as NavigationState,
  reducers: {
    redirectTo(state, { payload }: PayloadAction<NavigationState>) {
      state.intendedUrl = payload.intendedUrl;
    },
  },
});

export const { actions, reducer } = slice;

export function selectRedirectTo(state: { navigation: NavigationState }): NavigationState {
  return state.navigation;
}
