import { createSlice } from '@reduxjs/toolkit';

/** Id of the toast for a start without a connection. A sign-in closes the toast. */
export const ERROR_TOAST_ID = 'app-loading-error';

const slice = createSlice({
  name: 'appLoading',
  initialState: { isReady: false },
  reducers: {
    appIsReady(state) {
      state.isReady = true;
    },
  },
});

export const { actions, reducer } = slice;

export function selectIsAppReady(state: { appLoading: ReturnType<typeof reducer> }): boolean {
  return state.appLoading.isReady;
}
