/*
 * Remembers the deep link to open after the sign-in and returns it through a selector.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

interface NavigationState {
  /** Deep link that opens after the sign-in. */
  intendedUrl?: string;
}

const slice = createSlice({
  name: 'navigation',
  initialState: {} as NavigationState,
  reducers: {
    redirectTo(state, { payload }: PayloadAction<NavigationState>) {
      // An action without `intendedUrl` clears the link that was stored before.
      state.intendedUrl = payload.intendedUrl;
    },
  },
});

export const { actions, reducer } = slice;

export function selectRedirectTo(state: { navigation: NavigationState }): NavigationState {
  return state.navigation;
}
